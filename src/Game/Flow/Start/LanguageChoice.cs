namespace Lamplight.Game.Flow;

/// <summary>The two languages of the game, each under its own name. All words change at once.</summary>
public sealed class LanguageChoice : Script
{
    public Toggle chinese = null!, english = null!;

    protected override void Start()
    {
        chinese.Click = () => Speak(Language.Chinese, "zh");
        english.Click = () => Speak(Language.English, "en");
    }

    protected override void Update()
    {
        chinese.on = Stage.Texts.Language == Language.Chinese;
        english.on = !chinese.on;
    }

    void Speak(Language language, string name)
    {
        Stage.Texts.Language = language;
        Stage.Store.Set(TextTable.ChosenKey, name);
        Translator.TranslateNames();
        InfoTipManager.InstanceOrNull?.TranslateNotices();
    }
}
