using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>A whole page over the cup's: blocks of text, or the rows of its leaderboard.</summary>
public sealed record CupPopupPage(
    Node Overlay, Engine.Box Safe, Engine.Box Header, Engine.Box Footer, ScrollView Scroll, CupPopupPage.Block[] Blocks)
{
    public bool IsRules { get; init; }

    /// <summary>Makes it the leaderboard; its screen adds to the list as rows come.</summary>
    public List<Row>? Rows { get; init; }

    public void Place(float unit)
    {
        if (!Overlay.IsActive || (Rows is not null && MivelCupLeaderboardLayout.For(Overlay) is not null)) return;
        HomePrototypeLayout.CanvasBounds(Overlay.Box);
        HomePrototypeLayout.PhysicalSafe(Safe);
        At(Header, 0, 0, PrototypeWidth, 87, unit);
        At(Footer, 0, Safe.Height / unit - 77, PrototypeWidth, 77, unit);
        Viewport(Scroll, 87, 77, unit);
        Content(Scroll, ((Rows is null ? PlaceBlocks(unit) : PlaceRows(Rows, unit)) + 15) * unit);
        Overlay.MoveLast();
    }

    float PlaceBlocks(float unit)
    {
        var y = 10f;
        foreach (var (card, heading, copy) in Blocks)
        {
            if (!card.Node.Active) continue;
            var height = Math.Max((copy?.HeightAt(356 * unit) ?? 0) / unit + 55, 83);
            At(card, 20, y, 390, height, unit);
            At(heading?.Box, 17, 16, 356, 20, unit);
            At(copy?.Box, 17, 43, 356, Math.Max(height - 57, 22), unit);
            y += height + 10;
        }
        return y;
    }

    float PlaceRows(List<Row> rows, float unit)
    {
        var y = 10f;
        foreach (var (card, rank, name, country, score) in rows)
        {
            if (!card.Node.Active) continue;
            At(card, 20, y, 390, 72, unit);
            Put(rank, new(15, 21, 35, 24), Font.Regular, 12, Gold);
            Put(name, new(62, 14, 235, 22), Font.SemiBold, 12, White);
            Put(country, new(62, 39, 235, 18), Font.Regular, 10, Muted);
            Put(score, new(299, 23, 74, 22), Font.Regular, 12, White);
            y += 82;
        }
        if (Blocks is not [var first, ..]) return y;
        At(first.Card, 20, y, 390, 70, unit);
        return y + 80;

        void Put(Label text, Vector4 place, Font font, float size, Color color)
        {
            At(text.Box, place.X, place.Y, place.Z, place.W, unit);
            (text.Font, text.Color, text.AutoSize) = (font, color, true);
            (text.MinSize, text.MaxSize) = (9 * unit, size * unit);
        }
    }

    public sealed record Block(Engine.Box Card, Label? Heading = null, Label? Copy = null);

    public sealed record Row(Engine.Box Card, Label Rank, Label Name, Label Country, Label Score);
}
