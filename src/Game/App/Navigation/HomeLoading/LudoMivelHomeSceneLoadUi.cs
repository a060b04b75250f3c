namespace LudoMivel.Game;

/// <summary>Where a caller wants to see how far a load has come; each may be missing.</summary>
public readonly record struct LudoMivelHomeSceneLoadUi(
    Picture? ProgressFill = null, Label? StatusText = null, Label? PercentText = null)
{
    /// <summary>What the later caller brings takes the place of what is here.</summary>
    public LudoMivelHomeSceneLoadUi MergeUi(LudoMivelHomeSceneLoadUi later) => new(
        later.ProgressFill.OrNull() ?? ProgressFill, later.StatusText.OrNull() ?? StatusText,
        later.PercentText.OrNull() ?? PercentText);

    /// <param name="exactly">Otherwise the bar never moves back.</param>
    public void Show(float progress, string message, bool exactly)
    {
        progress = Math.Clamp(progress, 0, 1);
        if (ProgressFill.OrNull() is { } bar)
            (bar.Mode, bar.Fill) = (PictureMode.FilledAcross, exactly ? progress : Math.Max(progress, bar.Fill));
        StatusText.OrNull()?.Text = message;
        PercentText.OrNull()?.Text = $"{(int)MathF.Round(progress * 100)}%";
    }
}
