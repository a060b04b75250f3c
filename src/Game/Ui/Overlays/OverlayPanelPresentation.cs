/*
 * Sizes and places an overlay card within the safe area, again in every late update. Fit takes one
 * of two ways: the deletion overlay is handed to DeleteAccountCard, and other cards go through
 * FitCard if Fits is set. FitCard skips its work while screen, parent and preferred height are
 * unchanged, except for cards whose height is measured from their texts. Heights are given for a
 * card 900 wide and scaled to the real width.
 */
namespace LudoMivel.Game;

/// <summary>Fits an overlay's card into the safe area, on every shape of screen.</summary>
[Order(61010)]
public sealed class OverlayPanelPresentation : Component, IFittedOverlay
{
    const float DesignWidth = 900;

    (Vector2 Screen, Rect Safe, Vector2 Parent, float Height)? fitted;
    DeleteAccountCard? deletion;

    /// <summary>For a card that is 900 wide. A card whose body scrolls works it out from its texts.</summary>
    public float PreferredHeight { get; set; } = 900;

    public bool Fits { get; set; }

    /// <summary>This is the root of the overlay that deletes an account, and all of that is laid out.</summary>
    public bool DeleteAccount { get; set; }

    public void Fit()
    {
        if (Box.Parent is not { } parent || Node.GetAbove<Canvas>(inactive: true) is null) return;
        if (DeleteAccount)
        {
            // Made once and kept, because it remembers its overflow between layouts.
            if (deletion is null && Node.Child("Card") is { } card) deletion = new(Node, card);
            deletion?.LayOut();
            return;
        }
        if (!Fits) return;
        FitCard(parent);
        if (Node.Name == "OfferCard") LayoutOfferHeader();
    }

    public void LayoutOfferHeader()
    {
        // The numbers below are for a card 900 wide; at 450 the unit is 0.5 and all of them halve.
        var unit = Box.Width / DesignWidth;
        if (unit <= 0) return;
        Centre(Place("Kicker", 144, 44, 612, 36), 21, 25);
        Centre(Place("Title", 64, 136, 772, 100), 34, 46)?.Wrap = true;
        Place("Bonus", 64, 260, 772, 100);
        Place("CloseButton", 772, 32, 96, 96);

        Node? Place(string name, float x, float y, float width, float height) =>
            Put(Node.MaybeChild(name), x * unit, y * unit, width * unit, height * unit);

        Label? Centre(Node? node, float least, float most)
        {
            if (node?.Get<Label>() is not { } text) return null;
            (text.Align, text.AutoSize) = (TextAlign.Center, true);
            (text.Size, text.MinSize, text.MaxSize) = (most * unit, least * unit, most * unit);
            return text;
        }
    }

    /// <summary>Measured from the parent's upper left corner.</summary>
    internal static Node? Put(Node? node, float x, float y, float width, float height)
    {
        // Up is positive in a box, so the distance downwards is negated.
        node?.Box.At(Anchor.TopLeft, new(x, -y), new(width, height)).Scale = Vector2.One;
        return node;
    }

    internal static Rect SafeAreaIn(Box box)
    {
        var safe = HomePrototypeLayout.SafeArea;
        var min = box.FromScreen(safe.Min);
        // Both corners are converted and subtracted, so the size is in the box's own units and not
        // in pixels.
        return new(min, box.FromScreen(safe.Max) - min);
    }

    protected override void OnLateUpdate() => Fit();

    void FitCard(Box parent)
    {
        var safe = SafeAreaIn(parent);
        var width = 0.88f * safe.Width;
        if (!float.IsFinite(width)) return;
        // Texts can change at any time, so these cards are measured on every call and do not use
        // the early return. The result is stored in design units: 600 at a width of 720 becomes
        // 750, which is scaled back to 600 below.
        if (Node.Name is "OverlayCard" or "MatchmakingCard"
            && Node.MaybeChild("OverlayBodyScroll")?.MaybeChild("Viewport")?.MaybeChild("Content") is { } body)
            PreferredHeight = Measure(body, width) * DesignWidth / Math.Max(1, width);
        else if (fitted == (App.Screen.Size, App.Screen.SafeArea, parent.Size, PreferredHeight)) return;

        var height = Math.Min(width * PreferredHeight / DesignWidth, 0.9f * safe.Height);
        var centre = safe.Center;
        // This sheet sits at the bottom, 24 design units above the safe area's lower edge.
        if (Node.Name == "InfoOverlaySheet") centre.Y = safe.Y + 24 * width / DesignWidth + height / 2;
        // Anchored at the parent's pivot, the origin of its local coordinates, so the centre can
        // be used as it is.
        Box.At(parent.Pivot, centre, new(width, height), Anchor.Middle);
        fitted = (App.Screen.Size, App.Screen.SafeArea, parent.Size, PreferredHeight);
        LegacyOverlayTheme.RefreshFittedTypography(Box);
    }

    float Measure(Node body, float width)
    {
        var (texts, count, hasActions) = (0f, 0, false);
        foreach (var text in body.EachBelow<Label>(inactive: true))
        {
            if (!text.Node.Active) continue;
            // Each text takes at least 48, wrapped at the card's width less 72.
            texts += Math.Max(48, MathF.Ceiling(text.HeightAt(Math.Max(1, width - 72))));
            count++;
        }
        // Inactive buttons count as well; the close button alone does not make room for actions.
        foreach (var button in Node.EachBelow<Button>(inactive: true))
            hasActions |= button.Node.Name != "OverlayCloseButton";
        var (least, foot) = hasActions ? (460, 180) : (360, 40);
        var head = Node.Name == "MatchmakingCard" ? 276 : 148;
        // Three texts of 60 with actions on a common card give 180 + 180 + 40 + 148 + 16 = 564,
        // above the least 460. Without texts the least height holds.
        return Math.Max(least, foot + texts + 20 * Math.Max(0, count - 1) + head + 16);
    }
}
