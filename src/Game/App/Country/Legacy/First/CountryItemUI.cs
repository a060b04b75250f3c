/*
 * Shows one country row and reports clicks to its page. Setup finds the pieces and hooks up the
 * button, RefreshContent writes the texts, and the handlers change one flag each and repaint. A
 * click does not mark the row itself: it asks the manager, which answers through SetSelected.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>A row of <see cref="CountrySceneUI"/>.</summary>
public sealed class CountryItemUI : Component, IPointerEnter, IPointerLeave, ISelect, IDeselect
{
    public string countryName = "", currencyCode = "", regionText = "";
    [MayBeEmpty] public Sprite? flagSprite;
    [MayBeEmpty] public Label? countryNameText, currencyRegionText;
    [MayBeEmpty] public Picture? flagImage, countryCardBorder, currencyBadgeBorder, flagBgBorder;
    [MayBeEmpty] public Picture? checkCircle, checkImage;
    [MayBeEmpty] public Node? checkIcon;
    [MayBeEmpty] public Button? rowButton;
    public float normalBorderAlpha, activeBorderAlpha = 1, normalCheckAlpha, selectedCheckAlpha = 1;

    CountrySceneUI? manager;
    bool isSelected, isHovered, isFocused;

    /// <summary>
    /// May run more than once, at waking and again when a page or CountryItemAutoLink links the
    /// row. Pieces already found are kept, and only the manager is replaced.
    /// </summary>
    public void Setup(CountrySceneUI? sceneManager)
    {
        manager = sceneManager;
        // The borders and checks may sit beside the row under a common card, so the search starts
        // at that ancestor. Without one the row counts as its own card.
        var card = CardAround(Node) ?? Node;
        countryCardBorder ??= card.Get<Picture>();
        currencyBadgeBorder ??= Part<Picture>(card, "CurrencyBadgeBorder");
        flagBgBorder ??= Part<Picture>(card, "FlagBgBorder");
        checkCircle ??= Part<Picture>(card, "CheckCircle");
        checkImage ??= Part<Picture>(card, "CheckImage");
        if ((rowButton ??= Get<Button>()) is { } button)
        {
            // Added once, so that repeated setups do not report one click several times.
            button.Clicked.AddOnce(OnClickCountry);
            button.ShowsState = false;
        }
        ApplyLook();
    }

    public void RefreshContent()
    {
        // Only these two regions are looked up for translation, as in "West Africa" to
        // "country.region.west_africa". Other texts are shown as authored.
        var region = regionText.Word() is "west africa" or "international"
            ? LudoWyvornLocalizationRuntime.Get("country.region." + regionText.Word().Replace(' ', '_'), regionText)
            : regionText;
        countryNameText?.Text = LudoWyvornLocalizationRuntime.Get("country.name." + countryName.Word(), countryName);
        // Blank halves are left out, so a row without a region reads "GMD" and not "GMD | ".
        currencyRegionText?.Text = string.Join(" | ", new[] { currencyCode, region }.Where(text => !text.IsBlank()));
        // Without a sprite of its own the row keeps the picture that is already there.
        if (flagSprite != null) flagImage?.Sprite = flagSprite;
    }

    public void SetSelected(bool selected) => Note(ref isSelected, selected);

    /// <summary>
    /// Does nothing until a page has been linked.
    /// </summary>
    public void OnClickCountry() => manager?.SelectCountry(this);

    public void OnPointerEnter(PointerEvent pointer) => Note(ref isHovered, true);

    public void OnPointerLeave(PointerEvent pointer) => Note(ref isHovered, false);

    public void OnSelect() => Note(ref isFocused, true);

    public void OnDeselect() => Note(ref isFocused, false);

    /// <summary>
    /// Passes on the current manager, so a link that was made before waking is not lost.
    /// </summary>
    protected override void OnWake() => Setup(manager);

    /// <summary>Some scenes cut the name's last letter off.</summary>
    static Node? CardAround(Node? node) =>
        node is null || node.Name.Contains("_CountryCardBorde") ? node : CardAround(node.Parent);

    /// <summary>
    /// Takes the flag by reference, so one method can store any of the three and repaint.
    /// </summary>
    void Note(ref bool state, bool on)
    {
        state = on;
        ApplyLook();
    }

    void ApplyLook()
    {
        // Selection, hover and focus light the borders alike; only selection shows the checks
        // below.
        foreach (var border in (ReadOnlySpan<Picture?>)[countryCardBorder, currencyBadgeBorder, flagBgBorder])
            SetAlpha(border, isSelected || isHovered || isFocused ? activeBorderAlpha : normalBorderAlpha);
        foreach (var check in (ReadOnlySpan<Picture?>)[checkCircle, checkImage])
        {
            SetAlpha(check, isSelected ? selectedCheckAlpha : normalCheckAlpha);
            check?.Node.Active = isSelected;
        }
        checkIcon?.Active = isSelected;
    }
}
