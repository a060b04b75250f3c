/*
 * Builds the footer of a panel, moves its main button there and ends the scroll above it. A caller
 * gets an instance from Of and calls LayOut, which lets FooterButtons restore and choose buttons,
 * docks the chosen one, measures the footer and only then sets the edge of the scroll. Ensure can
 * also be called alone to get the node, and reuses one that exists. Without a chosen button the
 * footer is hidden and the scroll takes its room.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>The fixed footer of a panel, which keeps its main button in reach however far the page scrolls.</summary>
sealed class PanelFooter(Node panel, Node inner, Node scroll)
{
    const string BackdropName = "FooterGradientBg";

    static readonly Color Backdrop = Color.Bytes(5, 5, 7, 245);

    /// <summary>
    /// Falls back on the names when the scroll view is missing or has no content set.
    /// </summary>
    readonly Node? content =
        scroll.Get<ScrollView>()?.Content?.Node ?? scroll.MaybeChild("Viewport")?.MaybeChild("Content");

    public static PanelFooter? Of(Node panel) =>
        FindPanelShellInner(panel) is { } inner && inner.MaybeChild("Scroll") is { } scroll
            ? new PanelFooter(panel, inner, scroll)
            : null;

    public static Node Ensure(Node inner)
    {
        var footer = inner.MaybeChild(PanelFooterName) ?? Create(inner);
        // The footer's own picture and gradient go, so that the backdrop child alone paints behind
        // the buttons.
        footer.Get<Picture>()?.Destroy();
        footer.Get<LudoMivelAAAHomeVerticalGradient>()?.Destroy();

        var backdrop = footer.MaybeChild(BackdropName) ?? new Node(BackdropName, footer);
        backdrop.MoveFirst();
        // Keeps the backdrop out of the column, which would otherwise give it a row of its own.
        backdrop.GetOrAdd<LayoutHint>().Ignore = true;
        backdrop.Box.FillParent();
        var gradient = backdrop.GetOrAdd<LudoMivelAAAHomeVerticalGradient>();
        (gradient.TopColor, gradient.BottomColor, gradient.TakesHits) = (Backdrop.WithAlpha(0), Backdrop, false);
        return footer;
    }

    public void LayOut(float padBottom, float padX, float scrollGap)
    {
        var buttons = new FooterButtons(panel, inner, content);
        buttons.RestoreUnwanted();
        if (buttons.Choose() is not { } button)
        {
            inner.MaybeChild(PanelFooterName)?.Active = false;
            EndScrollAt(padBottom);
            return;
        }

        var footer = Ensure(inner);
        footer.Active = true;
        Dock(button, footer);
        // The page may have lost a button to the footer, so its rows must close up.
        if (content is not null) Layout.Rebuild(content.Box);
        var height = Measure(footer);
        footer.Box.StandOnBottom().Put(new(0, padBottom), new(-2 * padX, height));
        // A footer of 162.8 units with a padBottom of 34 and a gap of 12 ends the scroll at 208.8.
        EndScrollAt(height + padBottom + scrollGap);

        // A panel named "CupPanelRoot" looks for "CupPanelChrome" first, then for a child whose
        // name ends in "PanelChrome".
        var chrome = inner.MaybeChild(panel.Name.Replace("Root", "") + "Chrome")
            ?? inner.Children.FirstOrDefault(child => child.Name.EndsInAny("PanelChrome"));
        chrome?.MoveLast();
        footer.MoveLast();
    }

    static Node Create(Node inner)
    {
        var footer = new Node(PanelFooterName, inner);
        var column = footer.Add<ColumnGroup>();
        column.SizeAsStack();
        (column.ChildAlignment, column.Spacing) = (Alignment.Top, FooterButtonSpacing);
        // 12 design pixels are 31.5 units, and the padding takes whole numbers, so this gives 32.
        column.Padding = default(Padding) with { Top = (int)MathF.Round(FixedFooterTopPadding) };
        footer.Add<FitContent>().FitHeightOnly();
        return footer;
    }

    void Dock(Node button, Node footer)
    {
        button.Active = true;
        // A button already in the footer stays there, so a repeated pass does not send it off
        // again.
        if (button.Parent != footer) button.GetOrAdd<FooterButtonHome>().LeaveFor(footer, content);
        button.Box.AskForRow(DefaultFooterButtonHeight).Ignore = false;
        button.Box.HangFromTop().Put(Vector2.Zero, new(0, DefaultFooterButtonHeight));
        StretchPrimaryButtonLabel(button.Box);
    }

    static float Measure(Node footer)
    {
        Layout.Rebuild(footer.Box);
        if (Layout.PreferredHeight(footer.Box) is > 0.01f and var preferred) return preferred;

        // Used when the layout reports no height. Each button counts with its hint, else its box,
        // else the default; two defaults give 162.8 + 162.8 + 21, about 347.
        var heights = footer.Children.Where(child => child.Active && child.Name != BackdropName)
            .Select(child => child.Get<LayoutHint>() is { PreferredHeight: > 0.01f } hint ? hint.PreferredHeight
                : child.Box.Height > 0.01f ? child.Box.Height
                : DefaultFooterButtonHeight)
            .DefaultIfEmpty(DefaultFooterButtonHeight).ToList();
        return heights.Sum() + FooterButtonSpacing * (heights.Count - 1);
    }

    void EndScrollAt(float height) => scroll.Box.OffsetMin = scroll.Box.OffsetMin with { Y = height };
}
