using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>The steps that the yellow looks of refer-and-earn and of the rewards centre have in common.</summary>
/// <param name="Screen">What the names of its objects begin with.</param>
/// <param name="LeastAlpha">A fainter face does not count as yellow.</param>
sealed record YellowPolish(string Screen, float LeastAlpha)
{
    public static readonly Color TextOnYellow = Color.Hex("#0D0B02"), TextOnYellowMuted = Color.Hex("#665100");
    public static readonly Color TextOnYellowKicker = Color.Hex("#6B5400"), BrandYellow = Color.Hex("#FFD52A");
    public static readonly Color EmptyMuted = Color.Hex("#918E84");

    /// <summary>Its inner pages, each with a "PanelHeader" and a "PanelContent".</summary>
    public required string[] Pages { get; init; }

    public required string[] Heroes { get; init; }

    /// <summary>The dark blocks on a hero, whose texts stay.</summary>
    public required string[] Stats { get; init; }

    public required string[] Pills { get; init; }

    public required Color PillInk { get; init; }

    public required string[] Rows { get; init; }

    /// <summary>What a wrapped text on a hero does with what does not fit; none leaves it.</summary>
    public TextOverflow? Overflow { get; init; }

    public static bool IsPale(Color color, float above) => color.R > above && color.G > above && color.B > above;

    public static void Caption(Label text, Color ink)
    {
        (text.Color, text.Font) = (ink, Font.Bold);
        text.CutToOneLine();
    }

    public static void Wrapped(Label? text, Color ink, TextOverflow? overflow = TextOverflow.Free)
    {
        if (text is not null) (text.Color, text.Wrap, text.Overflow) = (ink, true, overflow ?? text.Overflow);
    }

    public static void Title(Label? text)
    {
        Wrapped(text, TextOnYellow);
        text?.Font = Font.Bold;
    }

    /// <summary>Raises the height that it asks for, if it asks for any.</summary>
    public static void AtLeastHigh(Node? node, float px)
    {
        if (node?.Get<LayoutHint>() is not { } hint) return;
        hint.MinHeight = Math.Max(hint.MinHeight, Scaled(px));
        (hint.PreferredHeight, hint.FlexibleHeight) = (Math.Max(hint.PreferredHeight, hint.MinHeight), 0);
    }

    /// <summary>The group sizes its children, and stretches none in height.</summary>
    public static T? Sizing<T>(Node node) where T : LineGroup
    {
        var group = node.Get<T>();
        if (group is not null) (group.ControlWidth, group.ControlHeight, group.ExpandHeight) = (true, true, false);
        return group;
    }

    public static RowGroup? FromLeft(Node node)
    {
        var row = Sizing<RowGroup>(node);
        if (row is not null) (row.ExpandWidth, row.ChildAlignment) = (false, Alignment.Left);
        return row;
    }

    public static void HideMisplacedWalletChrome(Node panel) =>
        panel.Hide("WalletCinematicBg", "WalletTopGoldGlow", "WalletBottomGoldGlow");

    /// <summary>The names of its objects of the third generation.</summary>
    public string[] V3(params string[] names) => [.. names.Select(name => $"{Screen}V3{name}")];

    /// <summary>Gives a yellow face the brand's yellow; false for any other.</summary>
    public bool Brand(Node node)
    {
        if (node.Get<Picture>() is not { Color: { R: > 0.75f, G: > 0.65f, B: < 0.45f } } face
            || face.Color.A <= LeastAlpha) return false;
        face.Color = BrandYellow;
        return true;
    }

    public void HeroContrast(Node panel)
    {
        foreach (var hero in panel.EachNamed(V3(Heroes)))
        {
            Brand(hero);
            foreach (var text in hero.AllBelow<Label>(inactive: true))
            {
                if (text.IsUnder(V3(Stats))) continue;
                if (text.IsUnder(V3(Pills))) text.Color = PillInk;
                else if (text.Node.Name.HoldsAny("Kicker", "Eyebrow")) text.Color = TextOnYellowKicker;
                else if (text.Node.Name.HoldsAny("Sub", "Body", "Note")) Wrapped(text, TextOnYellowMuted, Overflow);
                else text.Color = TextOnYellow;
            }
        }
    }

    public void Headers(Node panel)
    {
        foreach (var header in panel.EachNamed([Screen + "PanelHeader", .. OfPages("PanelHeader")]))
        {
            if (FromLeft(header) is { } row && row.Spacing > 1.6f * Scaled(12)) row.Spacing = Scaled(12);
            AtLeastHigh(header, 58);
            FixFunctionalHeaderIconButtons(header, Scaled(42));
            FixFunctionalHeaderTitleWrap(
                header.Children.FirstOrDefault(child => child.Name.Contains("TitleWrap"))?.Box, Scaled(80));
        }
    }

    public void ActionRows(Node panel)
    {
        foreach (var node in panel.EachNamed([.. Rows.Select(name => Screen + name)]))
        {
            if (Sizing<RowGroup>(node) is { } row)
                (row.ChildAlignment, row.Spacing) = (Alignment.Center, Math.Max(row.Spacing, Scaled(10)));
            node.Get<LayoutHint>()?.FlexibleHeight = 0;
        }
    }

    public void ContentSpacing(Node panel)
    {
        AtLeastHigh(panel.FirstBelow(V3("HeaderSpacer")), 116);
        var main = ResolveOuterPanelScroll(panel)?.Content?.Node ?? panel.MaybeBelow("Content");
        foreach (var content in panel.EachNamed(OfPages("PanelContent")).Prepend(main))
        {
            if (content?.Get<ColumnGroup>() is not { Padding: var own } column) continue;
            column.SizeAsStack();
            column.Spacing = Math.Max(column.Spacing, Scaled(12));
            column.Padding =
                new(Raised(own.Left, 14), Raised(own.Right, 14), Raised(own.Top, 8), Raised(own.Bottom, 24));
        }

        static int Raised(int padding, float px) => Math.Max(padding, (int)MathF.Round(Scaled(px)));
    }

    string[] OfPages(string part) => [.. V3(Pages).Select(page => page + part)];
}
