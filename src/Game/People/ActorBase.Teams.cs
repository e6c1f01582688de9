using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.Events;

namespace Lamplight.Game.People;

// Whom a person follows, and what gate, caves and crews want to know.
public partial class ActorBase
{
    public ActorBase? leader;
    public List<ActorBase> mCrew = []; // who follows this one
    public MoodUnit? leaderMood; // the mark over a leader
    public Cave? curCave;
    public ClimbNode? curClimbNode, nextClimbNode; // of the ladder it is on
    public bool inClimb;
    public Gangs? mGangs;
    public int refugeesType; // 100 carries the infection
    public float borthTime;

    [NotBuilt] public virtual void DoDestroy() => Object.Destroy();
}
