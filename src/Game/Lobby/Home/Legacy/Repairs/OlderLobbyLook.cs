/*
 * Apply hands each section of the stack to its own method and lays the game grid out in two
 * columns. Sizes are set in two places that work together: Held writes layout hints on the nodes,
 * and Arrange sets spacing and control flags on the groups around them. FixText and Arrange return
 * null for a missing part, so callers chain on with null checks. OlderHeroLook uses Held as well.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Measures and colours of the repaired older lobby, but for its hero. What is missing is skipped.</summary>
static class OlderLobbyLook
{
    const string Cream = "#FFF8EA", Gold = "#FFD633", Teal = "#08E7C9";
    const float Gap = 23, BarHeight = 115, WalletHeight = 150, GridHeight = 1052;

    public static void Apply(Node stack)
    {
        stack.MaybeBelow("HomeTopBar")?.With(TopBar);
        stack.MaybeBelow("WalletRow")?.With(Wallets);
        stack.MaybeBelow("GridTitleRow")?.With(OnlineRow);
        if (stack.MaybeBelow("GameGrid")?.Held(GridHeight).Get<GridGroup>() is not { } grid) return;
        (grid.Limit, grid.Count, grid.Spacing, grid.ChildAlignment) = (GridLimit.Columns, 2, new(Gap), Alignment.Top);
        // Cells are (984 - 23) / 2 = 480.5 wide and (1052 - 23) / 2 = 514.5 high, so two columns
        // and two rows with one gap between them fill the grid exactly.
        grid.CellSize =
            new Vector2(LudoMivelAAAHomeLobbyTopbarSliderScrollFix.ContentWidth - Gap, GridHeight - Gap) / 2;
    }

    /// <summary>Asks for just this height, and for the widths that are given.</summary>
    public static Node Held(this Node node, float height, float? width = null, float? least = null,
        float? flexible = null)
    {
        // Widths that are left out keep what the hint already holds. A given width is also the
        // minimum unless least says otherwise: 325 with least 275 may shrink to 275, but 215 alone
        // may not shrink.
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.PreferredHeight, hint.MinHeight) = (height, height);
        (hint.PreferredWidth, hint.MinWidth) = (width ?? hint.PreferredWidth, least ?? width ?? hint.MinWidth);
        hint.FlexibleWidth = flexible ?? hint.FlexibleWidth;
        return node;
    }

    static void TopBar(Node bar)
    {
        if (Arrange(bar.Held(BarHeight).Get<RowGroup>(), Gap, Alignment.Left, width: true, height: true) is { } row)
            (row.ExpandWidth, row.ExpandHeight) = (false, false);
        var (chip, actions) = (bar.MaybeBelow("ProfileChipButton"), bar.MaybeBelow("TopActions"));
        // The new spacer takes the place of the actions and pushes them one on, so it sits before
        // them and soaks up the bar's spare width. A bar that already has one doesn't get a
        // second.
        if (chip is not null && actions is not null && bar.MaybeChild("TopBarFlexibleSpacer") is null)
            bar.Item("TopBarFlexibleSpacer").Wide(flexible: 1).SiblingIndex = actions.SiblingIndex;
        chip?.With(Chip);
        actions?.With(Actions);
    }

    static void Chip(Node chip)
    {
        chip.HeldAt(501, BarHeight, least: 451).Paint(Hex("#141217", 0.96f), Hex(Gold, 0.1f));
        var texts = chip.MaybeBelow("ProfileChipText")?.Held(85, 325, least: 275, flexible: 1);
        if (Arrange(texts?.Get<ColumnGroup>(), 5, Alignment.Left, width: true, height: false) is { } column)
            (column.ExpandWidth, column.ExpandHeight) = (true, false);
        FixText(chip, "WelcomeText", "Welcome back", 23, Cream, TextAlign.Left)?.Node.Held(23).Box.SetHeight(23);

        // The label is made empty on purpose: FixText finds it by name, and ReplaceLoading, given
        // no placeholders, turns just blank text into "Player". A name that is already there
        // survives both.
        if (chip.Maybe<Label>("PlayerNameText") is null)
            texts?.Item("PlayerNameText").Write("", 35, Font.Bold, Color.White);
        var name = FixText(chip, "PlayerNameText", null, 35, Cream, TextAlign.Left);
        LobbyFallbacks.ReplaceLoading(name, "Player");
        name?.CutToOneLine();
        name?.Node.Held(35).Box.SetHeight(35);
        chip.MaybeBelow("HomeProfileAvatar")?.HeldAt(85, 85).Paint(Hex(Gold));
    }

    static void Actions(Node actions)
    {
        // Two buttons of 100 and a gap of 15 make up the width of 215. The group doesn't control
        // sizes here, so the buttons keep the boxes that HeldAt gives them.
        Arrange(actions.Held(BarHeight, 215, flexible: 0).Get<RowGroup>(), 15, Alignment.Right, false, false);
        foreach (var (name, sign) in ((string, string)[])[("NotificationButton", "!"), ("HomeMenuButton", "=")])
        {
            if (actions.MaybeBelow(name) is not { } button) continue;
            button.HeldAt(100, 100).Paint(Hex("#17161C", 0.98f), Hex(Gold, 0.16f));
            // The label is looked up by the button's name with "Text" added, as in
            // "HomeMenuButtonText", so renaming a button means renaming its label too.
            FixText(button, name + "Text", sign, 40, Cream, TextAlign.Center);
        }
        if (actions.MaybeBelow("NotifyDot") is not { } dot) return;
        dot.Box.At(Anchor.TopRight, new(-18), new(18), Anchor.Middle).Node.Paint(Hex("#FF4B5F"));
        // Last among its siblings, so that the buttons don't cover it.
        dot.MoveLast();
    }

    static void Wallets(Node row)
    {
        if (row.Held(WalletHeight).Get<RowGroup>() is { } cards)
            (cards.Spacing, cards.ExpandWidth, cards.ExpandHeight) = (Gap, true, true);
        Card("CashWalletButton", "Cash Wallet", LobbyFallbacks.Cash, fill: "#18130B", rim: Gold, ink: Cream);
        Card("CoinWalletButton", "Wyvorn Coins", LobbyFallbacks.Coins, fill: "#101A18", rim: Teal, ink: Teal);

        void Card(string name, string caption, string fallback, string fill, string rim, string ink)
        {
            if (row.MaybeBelow(name) is not { } card) return;
            card.Held(WalletHeight, flexible: 1).Paint(Hex(fill, 0.98f), Hex(rim, 0.16f));
            FixText(card, "Label", caption, 23, Cream, TextAlign.Left);
            // Null keeps the figure that the label already shows. Below, only a blank, "..." or
            // "-" gives way to the fallback, so restyling doesn't wipe a balance that has arrived.
            var value = FixText(card, "Value", null, 45, ink, TextAlign.Left);
            LobbyFallbacks.ReplaceLoading(value, fallback, "...", "-");
            value?.CutToOneLine();
        }
    }

    static void OnlineRow(Node row)
    {
        FixText(row.Held(75), "GridTitleText", "Choose Battle", 50, Cream, TextAlign.BottomLeft);
        if (row.MaybeBelow("OnlineNowPill") is not { } pill) return;
        pill.Paint(Hex("#0E2118", 0.96f));
        pill.MaybeBelow("OnlineNowDot").Paint(Hex("#29D884"));
        if (pill.Maybe<Label>("OnlineNowText") is { } count) (count.Color, count.TakesHits) = (Hex("#B9FFD9"), false);
    }

    static Color Hex(string code, float alpha = 1) => Color.Hex(code).WithAlpha(alpha);

    /// <summary>
    /// Sets the box as well as the hint, so the size holds whether or not the group around the node
    /// controls its children. With flexible 0 the node claims no spare width.
    /// </summary>
    static Node HeldAt(this Node node, float width, float height, float? least = null)
    {
        node.Box.SizeDelta = new(width, height);
        return node.Held(height, width, least, flexible: 0);
    }

    /// <summary>
    /// Leaves the expand flags alone; callers that need them set them on the returned group.
    /// </summary>
    static LineGroup? Arrange(LineGroup? group, float spacing, Alignment align, bool width, bool height)
    {
        if (group is not null)
            (group.Spacing, group.ChildAlignment, group.ControlWidth, group.ControlHeight) =
                (spacing, align, width, height);
        return group;
    }

    /// <summary>
    /// A null text keeps the label's own. The label stops taking hits, so that it doesn't catch a
    /// tap meant for the button around it.
    /// </summary>
    static Label? FixText(Node root, string name, string? text, float size, string ink, TextAlign align)
    {
        if (root.Maybe<Label>(name) is not { } label) return null;
        (label.Text, label.Size, label.Color, label.Align) = (text ?? label.Text, size, Hex(ink), align);
        label.TakesHits = false;
        return label;
    }
}
