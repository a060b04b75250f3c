namespace LudoMivel.Game.Legacy;

/// <summary>The older form's pill, and the bar that follows it.</summary>
static class SetupProgress
{
    public static Label? PillOf(Node form) => form.MaybeBelow("ProfileCompletionPill")?.GetBelow<Label>(inactive: true);

    /// <summary>A third for a text without a number.</summary>
    public static float ShareOf(string text) =>
        (int.TryParse(string.Concat(text.Where(char.IsAsciiDigit)), out var percent)
            ? Math.Min(percent, 100) : 33) / 100f;
}
