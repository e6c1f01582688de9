namespace Lamplight.Game.Battle;

/// <summary>One drum of the slot machine, with seven faces. While it is fast, nobody can read them.</summary>
public sealed class SlotSkillCycle : Script
{
    public const float StopsIn = .32f;
    const float itervalRot = 360f / Slot.Faces, Fast = 900, Overshoot = 14;

    public SceneObject faces = null!, blur = null!;

    public List<SlotSkillData> skillList = [];
    public int curIndex; // the face in front

    readonly List<Model> signs = [];
    float angle, speed;
    Tween? stopping;

    public void FlashData(List<SlotSkillData> skills)
    {
        skillList = skills;
        foreach (var old in faces.Children.ToArray()) old.Destroy();
        signs.Clear();
        Add("slot.drum.rims", 0);
        for (var i = 0; i < Slot.Faces; i++)
        {
            Add("slot.face", i);
            signs.Add(Add(skills[i].ID < 0 ? "" : $"slot.sign.{skills[i].ID}", i));
        }
        (angle, curIndex) = (0, 0);
        Turn();
    }

    /// <summary>Face i is in front when the drum has turned by so many steps.</summary>
    Model Add(string use, int i)
    {
        var model = new Model { use = use };
        new SceneObject(use, faces) { Angles = new Vector3(-itervalRot * i, 0, 0), Active = use != "" }.Add(model);
        return model;
    }

    public void Begin()
    {
        stopping?.Stop();
        speed = Fast * Chance.Range(1.4f, 2);
        angle = Chance.Range(0, 359);
        foreach (var sign in signs) sign.power = 1;
    }

    protected override void Update()
    {
        if (speed <= 0) return;
        angle += speed * Delta;
        Turn();
    }

    /// <summary>Comes to rest at this face, a little too far and back.</summary>
    public void Stop(int face)
    {
        curIndex = face;
        speed = 0;
        var to = itervalRot * face;
        stopping = this.Count(to - 130, to + Overshoot, StopsIn * .7f, Show).Ease(Ease.OutQuad)
            .Then(() => stopping = this.Count(to + Overshoot, to, StopsIn * .3f, Show));

        void Show(float at)
        {
            angle = at;
            Turn();
        }
    }

    public SlotSkillData GetCurSkill() => skillList[curIndex];

    /// <summary>The faces that have won blink.</summary>
    public void ShowSlotCleaning(int winner)
    {
        if (GetCurSkill().ID == winner) faces.ShakeScale(.9f, .08f);
    }

    void Turn()
    {
        (faces.Active, blur.Active) = (speed < Fast, speed >= Fast);
        faces.Angles = new Vector3(angle % 360, 0, 0);
        blur.Angles = faces.Angles;
    }
}
