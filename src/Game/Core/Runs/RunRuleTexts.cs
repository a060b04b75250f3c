namespace LudoMivel.Game;

/// <summary>Rules of every contest run, as each sheet tells them.</summary>
public static class RunRuleTexts
{
    public const string Away = "Staying away for a minute counts as quitting.";
    public const string Quit = "Once you have moved, quitting uses your entry and scores your confirmed moves. " + Away;
    public const string House = "Programs of the house take part too, by the same rules.";
}
