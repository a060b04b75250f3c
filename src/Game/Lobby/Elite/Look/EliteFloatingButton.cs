namespace LudoMivel.Game;

/// <summary>Elite's round button, which opens Play Free.</summary>
static class EliteFloatingButton
{
    public const string Name = "EliteFloatingButton", RingName = "EliteFloatPulseRing";

    public static void Polish(Node? near)
    {
        var button = EntryFloatingButton.Polish(near, Name, RingName, ElitePalette.DuelAction.Normal, Color.White);
        button?.GetOrAdd<LudoMivelAAAEliteOpenButton>();
        button?.GetOrAdd<LudoMivelAAAEliteFloatingMotion>();
    }
}
