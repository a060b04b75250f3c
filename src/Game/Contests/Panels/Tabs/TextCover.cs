namespace LudoMivel.Game;

/// <summary>Lays a preview's texts over the live ones, and keeps what the binder writes beneath meanwhile.</summary>
sealed class TextCover
{
    readonly List<(Label Label, string Under, string Over)> covered = [];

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

    public void Lift()
    {
        foreach (var entry in covered) entry.Label.Text = Beneath(entry);
        covered.Clear();
    }

    static string Beneath((Label Label, string Under, string Over) entry) =>
        IsCovered(entry) ? entry.Under : entry.Label.Text;

    // A title that was only set in two lines is still the preview's.
    static bool IsCovered((Label Label, string Under, string Over) entry) =>
        entry.Label.Text == entry.Over || entry.Label.Get<CupTitle>()?.IsSetFrom(entry.Over) == true;
}
