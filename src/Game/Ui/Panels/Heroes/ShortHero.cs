using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>The short card at the top of a panel: three lines of copy and a badge, coloured by its screen.</summary>
static class ShortHero
{
    const string Eyebrow = "Eyebrow", Title = "PanelSummaryTitle", Sub = "PanelSummarySub";

    sealed record Inks(Color Fill, Color Accent, Color Eyebrow, Color Title, Color Sub);

    static readonly Dictionary<ShortHeroVariant, Inks> Variants = new()
    {
        [ShortHeroVariant.RewardGold] = InksOf("2A2414", "FFD600", "FFE37A", "FFF8E7", "FFF7E8D6"),
        [ShortHeroVariant.ReferGreen] = InksOf("142A1C", "21E082", "B8FFD9", "F2FFF7", "F2FFF7D6"),
        [ShortHeroVariant.SupportBlue] = InksOf("193353", "53CBFF", "D9F5FF", "EEFAFF", "EEFAFFD6"),
    };

    public static void Repair(Node hero)
    {
        var inks = Variants[InferShortHeroVariant(hero)];
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyRoundHeroCard(
            hero, LudoMivelAAAHomePanelHeroChromeUtility.ShortHeroCornerRadiusCss, PanelHeroKind.Short);
        HardenCard(hero, inks);
        if (hero.MaybeBelow("PanelSummaryRow") is not { } row) return;

        ResetTopStretchChild(row.Box);
        if (row.Get<RowGroup>() is { } group)
        {
            group.SizeAsStack();
            (group.ExpandWidth, group.ChildAlignment) = (false, Alignment.Left);
            group.Spacing = Math.Max(group.Spacing, Scaled(12));
        }
        var copy = row.MaybeChild("PanelSummaryCopy");
        if (copy is not null) RepairCopy(copy, inks);
        if (row.MaybeChild("PanelSummaryIcon") is { } icon)
            RepairIcon(icon, InferPanelSummaryGlyph(hero), TextOf(copy, Title)?.Color, inks);
        Layout.Rebuild(row.Box);
    }

    public static void FixCopy(Node copy)
    {
        copy.Get<ColumnGroup>()?.SizeAsStack();
        FixLine(copy.MaybeChild(Eyebrow), wraps: false);
        FixLine(copy.MaybeChild(Title), wraps: false);
        FixLine(copy.MaybeChild(Sub), wraps: true);
    }

    static ShortHeroVariant InferShortHeroVariant(Node hero) => ScreenName(hero) switch
    {
        var name when name.HoldsAny("Refer") => ShortHeroVariant.ReferGreen,
        var name when name.HoldsAny("Support") => ShortHeroVariant.SupportBlue,
        _ => ShortHeroVariant.RewardGold,
    };

    static string InferPanelSummaryGlyph(Node hero) => ScreenName(hero) switch
    {
        var name when name.HoldsAny("Refer") => "R",
        var name when name.HoldsAny("Support") && !name.HoldsAny("Reward", "Daily") => "H",
        _ => "G",
    };

    static string ScreenName(Node hero) =>
        hero.SelfAndAbove().FirstOrDefault(n => n.Name.HoldsAny("Refer", "Support", "Reward", "Daily"))?.Name ?? "";

    static void HardenCard(Node hero, Inks inks)
    {
        foreach (var child in hero.Children.ToArray())
            if (child.Name.HoldsAny("Glow", "Sheen", "Shine", "Flare", "Bloom", "Radial")) child.Destroy();
        Paint(hero, inks.Fill, takesHits: true);
        hero.Get<Outline>()?.MakeHairline(inks.Accent.WithAlpha(61 / 255f));
        if (hero.Get<ColumnGroup>() is not { } column) return;
        column.SizeAsStack();
        column.Padding = new Padding((int)MathF.Round(Scaled(14)));
        column.Spacing = Math.Max(column.Spacing, Scaled(10));
    }

    static void RepairCopy(Node copy, Inks inks)
    {
        copy.MoveFirst();
        var hint = copy.GetOrAdd<LayoutHint>();
        (hint.FlexibleWidth, hint.MinWidth, hint.PreferredWidth) = (1, Scaled(120), -1);
        FixCopy(copy);
        TextOf(copy, Eyebrow)?.Color = inks.Eyebrow;
        TextOf(copy, Title)?.Color = inks.Title;
        TextOf(copy, Sub)?.Color = inks.Sub;
    }

    static void FixLine(Node? line, bool wraps)
    {
        if (line is null) return;
        var hint = line.GetOrAdd<LayoutHint>();
        var height = hint.PreferredHeight > 0.01f ? hint.PreferredHeight : hint.MinHeight > 0.01f ? hint.MinHeight : 16;
        (hint.FlexibleWidth, hint.MinHeight, hint.PreferredHeight) = (1, height, height);
        line.Box.Span(new(0, 1), new(1, 1), new(0, 1)).SizeDelta = new Vector2(0, height);
        if (line.Get<Label>() is not { } text) return;
        LudoMivelAAATextEmojiSupport.Apply(text);
        (text.Wrap, text.Overflow) = (wraps, wraps ? TextOverflow.Ellipsis : TextOverflow.Free);
    }

    static void RepairIcon(Node icon, string fallbackGlyph, Color? ink, Inks inks)
    {
        icon.MoveLast();
        icon.Box.FixSquare(Scaled(52));
        Paint(icon, inks.Accent.WithAlpha(33 / 255f), takesHits: false);

        var glyph = (icon.MaybeChild("Glyph") ?? new Node("Glyph", icon)).GetOrAdd<Label>();
        glyph.Box.Stretch().Scale = Vector2.One;
        glyph.Node.Active = true;
        glyph.Node.MoveLast();
        var sign = LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph.Text).Trim();
        HeroGlyph.Write(glyph, sign is "" or "•" ? fallbackGlyph : sign, Scaled(24));
        glyph.Color = ink ?? (glyph.Color.A < 0.5f ? glyph.Color.WithAlpha(1) : glyph.Color);
    }

    static void Paint(Node node, Color color, bool takesHits)
    {
        if (node.Get<Picture>() is not { } face) return;
        LudoMivelAAAHomeUiSpriteUtility.ApplyHardRoundRect(face);
        (face.Color, face.TakesHits) = (color, takesHits);
    }

    static Label? TextOf(Node? copy, string name) => copy?.MaybeChild(name)?.Get<Label>();

    static Inks InksOf(string fill, string accent, string eyebrow, string title, string sub) =>
        new(Color.Hex(fill), Color.Hex(accent), Color.Hex(eyebrow), Color.Hex(title), Color.Hex(sub));
}
