using Lamplight.Engine;
using Lamplight.Game.People;

namespace Lamplight.Game.Bunker;

// Everybody who has come in from outside.
public sealed partial class HomeFieldManager
{
    public List<Client> allClientsList = [];
    public List<SceneObject> enterOrleaveArea = []; // the gates; customers come by the second one
    public int index; // serial number in the names of people

    public float createClientRate = 1; // what the weather does to the stream of customers
    public int callclinetRefNum; // seconds since the last customer
    public int callLotsClientNum; // radio calls that are still being heard
}
