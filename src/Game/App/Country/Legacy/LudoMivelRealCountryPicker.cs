/*
 * Builds an overlay with a searchable list of countries and reports the one tapped. ShowIn closes
 * any open picker, makes the overlay, and fills in the theme, callback and selected code before
 * Build, which reads them. Build makes a Row for each country, and Filter later switches those
 * rows on and off by their search text. Once the layout has settled, ScrollToSelected brings the
 * chosen row into view. A tap on a row, the close button and Back all end in Close.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The list of other countries over the page of cards. The sheet of <see cref="CountryPrototypeView"/> replaced it;
/// shown in "Legacy.Country.Cards".
/// </summary>
public sealed class LudoMivelRealCountryPicker : Component
{
    /// <summary>
    /// Filled once by BuildRow and never reordered; Filter and ScrollToSelected both read it.
    /// </summary>
    readonly List<Row> rows = [];
    PickerTheme theme = null!;
    Action<string, string>? selectedCallback;
    ScrollView scrollRect = null!;
    string selectedCode = "";

    /// <param name="parent">Not used: the list always covers the screen.</param>
    /// <param name="selected">Hears the code and the name.</param>
    public static void Show(Node? parent, Action<string, string>? selected) =>
        ShowIn(PickerTheme.CaptureSceneTheme(), selected);

    internal static void ShowIn(PickerTheme theme, Action<string, string>? selected)
    {
        // Inactive ones are included, so that no second list is left behind.
        foreach (var open in Find.All<LudoMivelRealCountryPicker>(inactive: true)) open.Close();
        var overlay = new Node("LudoMivelRealCountryPickerOverlay").Layered(CanvasOrders.CountryList);
        overlay.Tint(theme.PanelColor.WithAlpha(0.72f), takesHits: true);
        var picker = overlay.Add<LudoMivelRealCountryPicker>();
        (picker.theme, picker.selectedCallback) = (theme, selected);
        picker.selectedCode = LudoMivelRealCountryPrefs.GetRealCountryCode();
        picker.Build(overlay.Centred("CountryDropdownPanel", 950, 1330, up: 35));
        picker.Run(picker.ScrollToSelected());
    }

    /// <summary>Back would otherwise reach the page below, and quit.</summary>
    protected override void OnEnable() => App.Back.Add(this, BackRanks.LobbyCover, () =>
    {
        // The true that follows tells the back handling that the press was used.
        Close();
        return true;
    });

    static Picture Sliced(Node node, Sprite? sprite, Color color) => node.Add<Picture>(picture =>
        (picture.Sprite, picture.Mode, picture.Color, picture.TakesHits) = (sprite, PictureMode.Sliced, color, false));

    static Outline Rim(Node node, Color color, Vector2 offset) =>
        node.Add<Outline>(outline => (outline.Color, outline.Distance) = (color, offset));

    static void OnTap(Node node, Action tapped)
    {
        var button = node.Tappable();
        button.ShowsState = false;
        button.Clicked.Add(tapped);
    }

    void Close()
    {
        // Hidden before it is destroyed, so the list is out of sight at once.
        Node.Active = false;
        Node.Destroy();
    }

    void Build(Node panel)
    {
        Sliced(panel, theme.PanelSprite, theme.PanelColor);
        // The scene's artwork is laid in first, then a veil of the panel's colour at 0.45 so the
        // text stays readable. Without artwork the plain panel remains.
        if (theme.Artwork is { } art)
        {
            panel.Filled("CountrySceneBackgroundReused", 3, 3, 3, 3).Add<TexturePicture>(copy =>
                (copy.Texture, copy.Source, copy.Color, copy.TakesHits) = (art.Texture, art.Source, art.Color, false));
            Sliced(panel.Filled("PopupArtworkSoftener", 3, 3, 3, 3), theme.PanelSprite,
                theme.PanelColor.WithAlpha(0.45f));
        }
        Sliced(panel.Filled("ContinuousGoldFrame", 7, 7, 7, 7), PickerTheme.RoundedBorderSprite, theme.Gold);
        panel.Placed("Title", 42, 28, 778, 78).Write("CHOOSE YOUR COUNTRY", 42, Font.Bold, Color.White, TextAlign.Left);

        var close = Sliced(panel.Hung("Close", Anchor.TopRight, new(-28, -24), new(90, 80)), theme.CardSprite,
            theme.Surface).Node;
        Rim(close, theme.Gold, new(1.5f, -1.5f));
        close.Filled("Label").Write("×", 38, Font.Bold, Color.White);
        OnTap(close, Close);

        BuildSearch(panel.Topped("SearchCountry", 83, down: 122, sides: 32));
        // The search box ends 205 below the panel's top (122 + 83), so a top margin of 232 leaves
        // a gap of 27.
        var scroll = panel.Filled("Scroll", 28, 48, 28, 232);
        var content = scroll.Scrolling(spacing: 18).Padded(20, 14, 20, 14);
        scrollRect = scroll.Get<ScrollView>()!;
        (scrollRect.Movement, scrollRect.Sensitivity) = (ScrollMovement.Clamped, 40);
        foreach (var (code, name) in LudoMivelRealCountryPrefs.BuildOtherCountries())
            BuildRow(content.Item("Country_" + code).High(136), code, name);
    }

    void BuildSearch(Node search)
    {
        // Sliced turns hits off, and the field needs them to be tapped.
        Sliced(search, theme.CardSprite, theme.Surface).TakesHits = true;
        var area = search.Filled("TextArea", 104, 8, 22, 8).Clipped();
        var hint = area.Filled("Placeholder")
            .Write("Search by country name or code...", 29, Font.Regular, theme.TextMuted, TextAlign.Left);
        // Markup is switched off below, so typed tags appear as plain characters.
        var typed = area.Filled("Text").Write("", 29, Font.Regular, Color.White, TextAlign.Left);
        (typed.Verbatim, typed.Markup) = (true, false);
        Sliced(search.Hung("MagnifierLens", Anchor.Left, new(48, 6), new(41), Anchor.Middle),
            PickerTheme.MagnifierRing, theme.TextMuted).Mode = PictureMode.Simple;
        Sliced(search.Hung("MagnifierHandle", Anchor.Left, new(73, -18), new(27, 6), Anchor.Middle),
            PickerTheme.RoundedSprite, theme.TextMuted).Box.Turn = -45;
        search.Add<InputField>(input => (input.Viewport, input.Placeholder, input.Label) = (area.Box, hint, typed))
            .Changed.Add(Filter);
    }

    void BuildRow(Node row, string code, string name)
    {
        // The selected row stays lit and gets no hover, which would otherwise put its light out.
        var isSelected = code == selectedCode;
        var (face, rim) = (Sliced(row, theme.CardSprite, default), Rim(row, default, theme.BorderOffset));
        Light(isSelected);
        if (!isSelected) row.Add<PickerRowHover>().Light = Light;
        // The 136 must match the height given to the row in Build: 0.38 * 136 - 3 makes a sheen of
        // 48.68.
        Sliced(row.Topped("CardSurfaceSheen", 0.38f * 136 - 3, down: 3, sides: 3), theme.CardSprite,
            theme.Surface.WithAlpha(0.06f));
        row.Filled("CountryName", 110, 16, 108, 16).Say(name, 34, Font.Bold, Color.White, TextAlign.Left);
        var flag = row.Hung("CountryFlag", Anchor.Left, new(51, 0), new(58, 43), Anchor.Middle);
        // A code with no drawn flag gets a blue plate with the code written on it.
        if (CountryFlags.Of(code) is { } drawn)
            flag.Add<Picture>(picture =>
                (picture.Sprite, picture.KeepAspect, picture.TakesHits) = (drawn, true, false));
        else flag.Tint(new(0.13f, 0.33f, 0.63f)).Node.Filled("CountryCode").Write(code, 23, Font.Bold, Color.White);
        row.Hung("SelectedCheck", Anchor.Right, new(-18, 0), new(75, 70))
            .Write("✓", 38, Font.Bold, theme.Gold, TextAlign.Right).Node.Active = isSelected;
        // The callback hears the choice before the overlay goes.
        OnTap(row, () =>
        {
            selectedCallback?.Invoke(code, name);
            Close();
        });
        // Name and code share one lower-case string, so a query can match either.
        rows.Add(new(row, $"{name} {code}".ToLowerInvariant(), code));

        // Used for the first painting and by the hover, so both agree on the colours.
        void Light(bool lit) =>
            (face.Color, rim.Color) = lit ? (theme.Selected, theme.Gold) : (theme.Surface, theme.Border);
    }

    void Filter(string value)
    {
        // An empty query is contained in every text, so clearing the field brings all rows back.
        var query = value.Word();
        foreach (var row in rows) row.RowObject.Active = row.Search.Contains(query);
        // Rebuilt before the jump to the top, so the scroll works with the new height.
        Layout.Rebuild(scrollRect.Content!);
        scrollRect.BackToTop();
    }

    IEnumerator ScrollToSelected()
    {
        // The rows have no measured places until a frame has passed and the layout is settled.
        yield return null;
        Layout.Settle();
        var (content, view) = (scrollRect.Content!, scrollRect.Viewport!.Height);
        // A list that fits the view, or a code that is not in it, stays where it is.
        if (content.Height <= view || rows.Find(row => row.Code == selectedCode) is not { } chosen) yield break;
        var row = chosen.RowObject.Box.BoundsIn(content);
        // The distance from the content's top down to the row's middle.
        var middle = content.Rect.Max.Y - row.Min.Y - row.Height / 2;
        // Puts that middle in the centre of the view, where 1 is the top and 0 the bottom. With
        // content 2000, view 1000 and middle 1200, it is 1 - 700 / 1000 = 0.3. A row near either
        // end is clamped.
        scrollRect.VerticalPosition = 1 - Math.Clamp((middle - view / 2) / (content.Height - view), 0, 1);
    }

    sealed record Row(Node RowObject, string Search, string Code);
}
