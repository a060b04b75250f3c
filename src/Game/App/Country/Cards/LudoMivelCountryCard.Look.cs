/*
 * Paints a card from the flags that its pointer, focus and selection handlers keep. Link gathers
 * the pictures that were not assigned, by name, and settles which of them takes taps; it runs
 * before the first painting. ApplyVisualState then derives borders, fill, rim, checks and badge
 * from the flags in one pass. It starts no motion, so it may be called after any change, however
 * small.
 */
namespace LudoMivel.Game;

/// <summary>The pieces that show a card's state. A card may do without any of them.</summary>
public sealed partial class LudoMivelCountryCard : IRaisedCard
{
    static readonly Color TickInk = new(0.067f, 0.067f, 0.067f), IdleCheckRim = new(1, 1, 1, 0.09f);

    [MayBeEmpty] public Picture? background, border, glow, accentLine, checkCircle, checkImage;
    [MayBeEmpty] public Picture? countryCardBorder, currencyBadgeBorder, flagBgBorder;
    [MayBeEmpty] public Label? checkText;
    [MayBeEmpty] public Node? checkMark, statusBadge;
    [MayBeEmpty] public Outline? selectionOutline;
    /// <summary>
    /// Alphas run from 0 to 1. With these defaults the borders and the check are invisible at rest
    /// and full when active.
    /// </summary>
    public float normalBorderAlpha, activeBorderAlpha = 1, normalCheckAlpha, selectedCheckAlpha = 1;
    public float hoverBrightness = 0.03f;
    public bool hideLiveBadgeWhenSelected = true, applyHtmlSelectedColors = true, keepCheckVisibleWhenUnselected;
    public Color unselectedCheckFill = new(1, 1, 1, 0.035f), selectedCheckFill = new(1, 0.831f, 0);
    public Color normalBackground = new(0.071f, 0.071f, 0.102f), selectedBackground = new(0.078f, 0.063f, 0.094f);
    public Color normalBorder = new(1, 1, 1, 0.1f), selectedBorder = new(1, 0.84f, 0, 0.52f);
    public Color hoverBorder = new(1, 0.831f, 0, 0.25f);

    Picture? IRaisedCard.Background => background;

    Outline? IRaisedCard.SelectionOutline => selectionOutline;

    Color IRaisedCard.NormalBorder => normalBorder;

    float CheckAlpha => isSelected ? selectedCheckAlpha : normalCheckAlpha;

    public void ApplyVisualState()
    {
        // Whether the card can be used is not asked here, unlike for the fill and the rim below: a
        // focused card that is not interactable still gets its active borders.
        var borderAlpha = isSelected || IsHighlighted ? activeBorderAlpha : normalBorderAlpha;
        // Link may take the card's own picture as the border. Where that is also the background,
        // fading it to normalBorderAlpha would hide the fill whenever applyHtmlSelectedColors is
        // off.
        if (countryCardBorder != background) Fade(countryCardBorder, borderAlpha);
        Fade(currencyBadgeBorder, borderAlpha);
        Fade(flagBgBorder, borderAlpha);

        var isLit = IsHighlighted && IsInteractable;
        // The unselected fill borrows the selected one's alpha, so a choice changes the colour but
        // not the translucency: 0.8 there gives 0.8 here. An alpha of 0 counts as 1.
        var fill = isSelected ? selectedBackground
            : normalBackground.WithAlpha(selectedBackground.A > 0 ? selectedBackground.A : 1);
        // A pressed card drops back to the plain fill, which sets the press apart from the hover.
        if (applyHtmlSelectedColors)
            background?.Color = isLit && !isPressed ? Glide.Warmed(fill, hoverBrightness, 0.85f) : fill;
        selectionOutline?.Color = isSelected ? selectedBorder : isLit ? hoverBorder : normalBorder;
        Get<LudoMivelCountryClassicCardVisual>()?.ApplyState(isSelected, IsHighlighted, isPressed, IsInteractable);

        ShowCheck(checkCircle);
        ShowCheck(checkImage);
        checkText?.Node.Active = isSelected && !checkText.Text.IsBlank();
        // A missing label gives null here, which is not false, so both a missing and a blank text
        // are skipped.
        if (checkText?.Text.IsBlank() == false) Fade(checkText, CheckAlpha);
        checkMark?.Active = isSelected;
        // An unselected card shows its badge whatever it says. A selected card hides only a live
        // badge and leaves another kind as it is.
        if (hideLiveBadgeWhenSelected && statusBadge != null && (!isSelected || IsLive(statusBadge)))
            statusBadge.Active = !isSelected;
    }

    /// <summary>
    /// With a null graphic the right side is not evaluated either, so callers may pass pieces that
    /// the card lacks.
    /// </summary>
    static void Fade(Graphic? graphic, float alpha) => graphic?.Color = graphic.Color.WithAlpha(alpha);

    /// <summary>
    /// Inactive labels are searched too, since the badge may already be hidden by an earlier
    /// selection.
    /// </summary>
    static bool IsLive(Node badge) => badge.Name.Word().Contains("live")
        || (badge.GetBelow<Label>(inactive: true)?.Text).Word().Contains("live");

    /// <summary>Only the card's own picture takes taps.</summary>
    void Link()
    {
        // Assigned pieces win over those found by name, and a second call keeps what the first one
        // found.
        button ??= Get<Button>();
        countryCardBorder ??= Get<Picture>();
        checkCircle ??= Part("CheckCircle");
        checkImage ??= Part("CheckImage");
        currencyBadgeBorder ??= Part("CurrencyBadgeBorder");
        flagBgBorder ??= Part("FlagBgBorder");
        // The resting scale is read only while no pulse runs. Read in mid-pulse, a swollen check
        // would become the new rest.
        if (checkPulseRoutine is not { Done: false } && (checkCircle ?? checkImage) is { } check)
            checkBaseScale = Glide.RestingScale(check.Box);
        button?.ShowsState = false;
        Picture?[] pieces =
            [background, border, glow, accentLine, currencyBadgeBorder, flagBgBorder, checkCircle, checkImage];
        foreach (var piece in pieces) piece?.TakesHits = false;
        // Comes after the loop, because the border may be the same picture as the background and
        // must end up taking taps.
        countryCardBorder?.TakesHits = true;

        Picture? Part(string name) => Node.MaybeBelow(name)?.Get<Picture>();
    }

    /// <summary>
    /// Works in one of two ways: the check appears only with the selection and takes its alpha from
    /// CheckAlpha, or it stays as an empty ring that is filled on selection.
    /// </summary>
    void ShowCheck(Picture? check)
    {
        if (check == null) return;
        check.Node.Active = isSelected || keepCheckVisibleWhenUnselected;
        if (!keepCheckVisibleWhenUnselected)
        {
            Fade(check, CheckAlpha);
            return;
        }
        check.Color = isSelected ? selectedCheckFill : unselectedCheckFill;
        check.Get<Outline>()?.Color = isSelected ? selectedBorder : IdleCheckRim;
        // The strokes of the tick are made transparent, not inactive, so an unselected ring stays
        // visible without its tick.
        foreach (var stroke in check.Node.EachBelow<Picture>(inactive: true))
            if (stroke.Node.Name.Word() is var name && (name.Contains("checkshort") || name.Contains("checklong")))
                stroke.Color = isSelected ? TickInk : Color.White.WithAlpha(0);
    }
}
