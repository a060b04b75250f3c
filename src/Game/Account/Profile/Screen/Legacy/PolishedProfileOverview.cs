namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fits the profile's rows to the screen, so that nothing scrolls. The prototype's page replaced it; shown in
/// "Legacy.Profile.Polished".
/// </summary>
public sealed record PolishedProfileOverview(Box Main, ScrollView Scroll)
{
    const float Top = 248, Bottom = 32, Side = 32, MostGrowth = 1.15f;

    static readonly Color LabelText = Color.Hex("#F9FBFF");
    static readonly string[] ActionWords = ["ADD", "VERIFY", "RESUBMIT"];

    /// <summary>With the heights that they would like.</summary>
    public (Box Box, float Height)[] Rows { get; init; } = [];

    public PolishedButton[] Buttons { get; init; } = [];

    public Pill[] Pills { get; init; } = [];

    public void Apply()
    {
        if (Scroll.Content is not { } content) return;
        ActivityPrototypeLayout.Safe(Main);
        Scroll.Node.AtShares(0, 0, 1, 1);
        Scroll.Viewport?.Node.AtShares(0, 0, 1, 1);
        content.Node.AtShares(0, 0, 1, 1);
        Scroll.Stop();
        (Scroll.Horizontal, Scroll.Vertical, Scroll.Inertia, Scroll.Sensitivity) = (false, false, false, 0);
        StackRows();
        foreach (var button in Buttons) button.Apply(LabelText);
        foreach (var pill in Pills) Show(pill);
    }

    static void Show(Pill pill)
    {
        var (source, face, label, isAction) = pill;
        var isGold = false;
        foreach (var word in ActionWords)
            isGold |= isAction && label.Text.AsSpan().Trim().Equals(word, StringComparison.OrdinalIgnoreCase);
        (face.Semantic, face.Gold, face.Tone) = (true, isGold, source?.Color.WithAlpha(1) ?? Color.Grey);
        PolishedButton.FollowPointer(face.Node.GetAbove<Button>(inactive: true), face);
        label.SizedBetween(22, 28).Color = isGold ? Color.Black : Color.White;
    }

    void StackRows()
    {
        var (room, wanted, y) = (Math.Max(Main.Height - Top - Bottom, 1), 0f, Top);
        foreach (var row in Rows) wanted += row.Height;
        var gap = Math.Clamp(0.012f * room, 12, 24);
        var scale = Math.Min(Math.Max(room - gap * (Rows.Length - 1), 1) / Math.Max(wanted, 1), MostGrowth);
        foreach (var (box, height) in Rows)
        {
            box.HangFromTop().Put(new(0, -y), new(-2 * Side, scale * height));
            y += scale * height + gap;
        }
    }

    /// <param name="Source">Its colour gives the face its tone.</param>
    public sealed record Pill(Picture? Source, ProfileCardSurface Face, Label Label, bool IsAction);
}
