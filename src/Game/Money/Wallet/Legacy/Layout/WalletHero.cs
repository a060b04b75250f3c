/*
 * Sets the size, colours and texts of the balance card. ConfigureBalanceCard tells from the child
 * nodes which of two designs the card has, fixes its height and then follows one path.
 * FixBalanceCardTexts stretches the texts of the plain card; ApplyCompactHeroVisuals and
 * ConfigureCompactHeroChildren paint and place the compact one and pass its mini cards to
 * PolishMiniCard. Nodes are found by name, and an absent one is skipped.
 */
using static LudoMivel.Game.Legacy.WalletLayoutWords;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The older wallet's balance card: plain, or the compact gold hero with two mini cards.</summary>
static class WalletHero
{
    const string MiniRow = "WalletHeroMiniRow", Copy = "WalletHeroCopy", Sub = "WalletHeroSub";
    const string Play = "WalletPlayBalanceValue", Note = "WalletBalanceNote", Balance = "BalanceValue";
    const string Withdrawable = "WalletWithdrawableBalanceValue", Coins = "WalletMivelCoinBalanceValue";
    const float CompactHeroGradientAngleDeg = 128, CompactHeroGradientMidStop = 0.49f;

    static readonly Color
        WalletHeroGoldTop = Color.Hex("#FFE34F"), WalletHeroGoldMid = Color.Hex("#F8B52F"),
        WalletHeroGoldBot = Color.Hex("#FF7B32"), WalletHeroInk = Color.Hex("#080603"),
        WalletHeroBorder = new(1, 0.886f, 0.361f, 0.46f), WalletMiniGlass = Color.Hex("#190F03").WithAlpha(0.3f);

    public static void ConfigureBalanceCard(Node card)
    {
        var inner = card.MaybeChild("Inner");
        // Either mark is enough: the mini row at any depth, or the copy block directly in "Inner".
        var isCompact = (card.MaybeBelow(MiniRow) ?? inner?.MaybeChild(Copy)) is not null;
        var height = Wf(isCompact ? WalletFrame.CompactHeroHeightPx : 122);
        // Under the chrome the card has a pinned place, so it leaves the stack and changes only
        // its height; elsewhere it is an ordinary stack item.
        if (card.Parent?.Name == WalletFrame.Chrome)
            card.Loose().Box.SizeDelta = card.Box.SizeDelta with { Y = height };
        else card.InStack(height);
        card.Box.AskForRow(height);
        card.GetOrAdd<ClipRect>();
        // Painting comes before the null test, so a compact card without "Inner" still gets its
        // colours.
        if (isCompact) ApplyCompactHeroVisuals(card);
        if (inner is null) return;
        inner.Box.Stretch();
        if (isCompact) ConfigureCompactHeroChildren(inner);
        else FixBalanceCardTexts(inner);
    }

    static void FixBalanceCardTexts(Node inner)
    {
        inner.WalletStack<ColumnGroup>();
        // Only the note and the sub line wrap; the label and the balances stay on one line and end
        // in an ellipsis when too long.
        foreach (var text in inner.EachNamed("WalletTotalBalanceLabel", Balance, Play, Withdrawable, Note, Sub, Coins))
            ApplyStretchLayoutText(text, wrap: text.Name is Note or Sub);
    }

    static void ApplyCompactHeroVisuals(Node card)
    {
        card.Edged(WalletHeroBorder, 1.5f).Get<Picture>()?.Color = WalletHeroGoldMid;
        // The angular gradient is preferred. The vertical one has just two colours, so it leaves
        // out the middle gold.
        if (card.Maybe<LudoMivelAAAHomeMultiStopAngularGradient>("WalletHeroGradient") is { } slant)
        {
            (slant.Color0, slant.Color1, slant.Color2) = (WalletHeroGoldTop, WalletHeroGoldMid, WalletHeroGoldBot);
            (slant.Stop1, slant.AngleDegrees) = (CompactHeroGradientMidStop, CompactHeroGradientAngleDeg);
            slant.TakesHits = false;
        }
        else if (card.Maybe<LudoMivelAAAHomeVerticalGradient>("WalletHeroGradient") is { } fall)
            (fall.TopColor, fall.BottomColor, fall.TakesHits) = (WalletHeroGoldTop, WalletHeroGoldBot, false);
    }

    static void ConfigureCompactHeroChildren(Node inner)
    {
        LudoMivelAAAWalletPanelHierarchyUtility.RemoveConflictingLayout(inner);
        // A clear picture here lets the card's gold show through.
        inner.Get<Picture>()?.Color = Color.White.WithAlpha(0);
        inner.MaybeChild(Play)?.Hidden();
        inner.MaybeChild(Note)?.Hidden();
        var copy = inner.MaybeChild(Copy)?.Spanning(0, 0, 0.64f, 1);
        // Of the card's 196 design pixels, 77 stay free below and 15 above, which leaves 104. The
        // pill, balance and sub line take 24 + 42 + 34 = 100 of them, before spacing.
        if (copy is not null) (copy.Box.OffsetMin, copy.Box.OffsetMax) = (new(Wf(18), Wf(77)), new(0, -Wf(15)));
        copy?.Get<LayoutHint>()?.Ignore = true;
        SetFixedHeight(Part("WalletTopPill")?.Box, Wf(24));
        Line(Part(Balance), wrap: false, height: 42, size: 39, WalletHeroInk)?.CharacterSpacing = -1.45f;
        Line(Part(Sub), wrap: true, height: 34, size: 11, new(0.118f, 0.067f, 0.004f, 0.66f));
        if (inner.MaybeChild(MiniRow) is { } row)
        {
            // The row reaches 9 + 54 = 63 above the bottom, which leaves 14 up to the copy block's
            // lower edge at 77. Raising either number eats into that gap.
            row.Loose().FixedHeight(Wf(54)).Box.StandOnBottom().Put(new(0, Wf(9)), new(-Wf(24), Wf(54)));
            row.WalletStack<RowGroup>(9);
            foreach (var card in row.Children) PolishMiniCard(card);
        }
        // Scaled by 0.94, the stage of 142 shows at about 133.
        inner.MaybeChild("WalletMascotStage")?.Loose().Box
            .At(Anchor.TopRight, new(-Wf(8), -Wf(4)), new(Wf(142)), Anchor.TopRight).Scale = new(0.94f);

        // A part may sit in the copy block or directly in "Inner"; the copy block is asked first.
        Node? Part(string name) => copy?.MaybeChild(name) ?? inner.MaybeChild(name);
    }

    static Label? Line(Node? node, bool wrap, float height, float size, Color color)
    {
        ApplyStretchLayoutText(node, wrap);
        // The fixed height goes last, because ApplyStretchLayoutText sets one of its own from the
        // hint or the box.
        SetFixedHeight(node?.Box, Wf(height));
        return Ink(node, size, color);
    }

    static Label? Ink(Node? node, float size, Color color)
    {
        if (node?.Get<Label>() is not { } text) return null;
        (text.Size, text.Color) = (Wf(size), color);
        return text;
    }

    static void PolishMiniCard(Node card)
    {
        var isCoin = card.Name.HoldsAny("coin");
        SetFixedHeight(card.Box, Wf(54));
        card.Get<Picture>()?.Color = WalletMiniGlass;
        // The padding of 8 above and below leaves 38 of the card's 54, enough for the icon of 34.
        // Padding takes whole numbers, hence WholeUnits.
        if (card.Get<RowGroup>() is { } row)
            (row.Padding, row.Spacing) = (new(WholeUnits(9), WholeUnits(12), WholeUnits(8), WholeUnits(8)), Wf(9));
        var icon = card.MaybeChild("WalletMiniIcon");
        // Only an icon that has a layout hint is resized.
        icon?.Get<LayoutHint>()?.Node.FixedSize(Wf(34), Wf(34));
        icon?.Get<Picture>()?.Color = isCoin ? new(0.043f, 0.361f, 0.325f, 0.18f) : Color.White.WithAlpha(0.17f);
        // Upper case applied twice gives the same text, so repeated passes don't change the
        // caption further.
        if (Ink(card.MaybeBelow("WalletMiniLabel"), 8, new(0.137f, 0.086f, 0.016f, 0.64f)) is { } caption)
            caption.Text = caption.Text.ToUpperInvariant();
        Ink(card.FirstBelow(Withdrawable, Coins), 14, isCoin ? Color.Hex("#073D36") : WalletHeroInk)?.CutToOneLine();
    }
}
