namespace Lamplight.Game.People;

/// <summary>What a manager has learnt, and the three ways to make use of it. Promotions are paid with experience alone.</summary>
public sealed class AdminAttr_upgradeUnit : Script
{
    public Bar expSlider = null!;
    public Label expV = null!;
    public List<PersonTalent> talents = [];
    public List<Button> upgradeButs = [];

    /// <summary>Somebody has been promoted; the panel round it shows that too.</summary>
    public Action? Changed;

    ActorData? person;

    protected override void Awake()
    {
        for (var each = 0; each < upgradeButs.Count; each++)
        {
            var type = each;
            upgradeButs[type].Click = () => OnUpgradeAttr(type);
            upgradeButs[type].Enabled = () => person?.CanUpgrade(type) == true;
            upgradeButs[type].Why = () => Text(person?.GetAttrLv(type) >= person?.GetMaxAttrLv(type) ? "已达最大" : "screen_learns");
        }
    }

    public void FlashData(ActorData person)
    {
        this.person = person;
        foreach (var talent in talents) talent.Show(person);
        expSlider.value = person.exp / person.GetDefExp();
        expV.text = $"{(int)person.exp}/{person.GetDefExp()}";
    }

    public void OnUpgradeAttr(int type)
    {
        if (person?.CanUpgrade(type) != true) return;
        person.OnUpgradeAttr(type);
        MyTool.SetAudio(Audio.haoshi);
        talents[type].Object.ShakeScale(.3f, .15f).RealTime();
        FlashData(person);
        Changed?.Invoke();
    }
}
