namespace LudoMivel.Game;

/// <summary>Lays a preview's texts over the live ones, and keeps what the binder writes beneath meanwhile.</summary>
sealed class TextCover
{
    readonly List<(Label Label, string? Under, string Over)> covered = [];

    public void Lay(Label? label, string text)
    {
        if (label == null) return;
        var known = covered.FindIndex(entry => entry.Label == label);
        if (known < 0) covered.Add((label, label.Text, text));
        else covered[known] = (label, Beneath(covered[known]), text);
        label.Text = text;
    }

    /// <summary>Covers again what has been written since.</summary>
    public void Hold()
    {
        for (var i = 0; i < covered.Count; i++)
        {
            var (label, _, over) = covered[i];
            if (IsCovered(covered[i])) continue;
            covered[i] = (label, label.Text, over);
            label.Text = over;
        }
    }

    /// <summary>
    /// All of it will be written anew. A text that then reads like the preview's is the live one, and no older one must
    /// come back in its place.
    /// </summary>
    public void ForgetBeneath()
    {
        for (var i = 0; i < covered.Count; i++) covered[i] = covered[i] with { Under = null };
    }

    public void Lift()
    {
        foreach (var entry in covered)
            if (Beneath(entry) is { } under) entry.Label.Text = under;
        covered.Clear();
    }

    static string? Beneath((Label Label, string? Under, string Over) entry) =>
        IsCovered(entry) ? entry.Under : entry.Label.Text;

    // A title that was only set in two lines is still the preview's.
    static bool IsCovered((Label Label, string? Under, string Over) entry) =>
        entry.Label.Text == entry.Over || entry.Label.Get<CupTitle>()?.IsSetFrom(entry.Over) == true;
}
