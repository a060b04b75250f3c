namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the hero's live badge and a small countdown line in step with the main countdown.</summary>
public sealed class LudoMivelGlobalCombatUiMirror : Component
{
    (string? Label, string? Value) mirrored;
    string line = "";

    [MayBeEmpty]
    public Label? heroLiveBadgeText, timerLabelText, timerValueText, smallTimerText;

    public void Apply()
    {
        if (heroLiveBadgeText != null) heroLiveBadgeText.Text = "<color=#00E676>●</color>  LIVE";
        if (smallTimerText == null) return;
        var shown = (timerLabelText.OrNull()?.Text, timerValueText.OrNull()?.Text);
        if (shown != mirrored) (mirrored, line) = (shown, Line(shown.Item1, shown.Item2));
        smallTimerText.Text = line;
    }

    protected override void OnEnable() => Apply();

    protected override void OnUpdate() => Apply();

    static string Line(string? label, string? value)
    {
        if (value.Or("-") == "-") return "";
        var word = label.Or("ENDS IN").ToUpperInvariant();
        return $"{(word.Contains("START") ? "Starts in" : word.Contains("END") ? "Ends in" : word)} {value}";
    }
}
