/*
 * Builds overlay cards from plain named nodes and leaves their fitting and painting to
 * OverlayPanelPresentation and OverlaySurfaceState. Cards shows a popup, an offer and a sheet with
 * its buttons in different states; DeleteAccount builds the full confirmation overlay. Small
 * helpers write the texts and make the buttons, and Action returns the state component, so the
 * caller can mark a button as primary or dangerous.
 */
namespace LudoMivel.Gallery;

/// <summary>Overlay cards as their presentation fits and paints them.</summary>
static class OverlaySamples
{
    public static void Cards(Node page)
    {
        var popup = page.Topped("SamplePopup", 240, down: 60, sides: 70).Tint(AppVisualPalette.NavyTop, corner: 30);
        Say(popup.Node.Filled("Text", 40, 40, 40, 40), "The shared double frame", 40);
        // The overlay theme would take its frame off again.
        popup.Node.Carrying<SelfStyled>();
        page.Add<LudoMivelPopupStyleRegistry>();

        // Most parts of this card are added without a position, since placing them is left to the
        // presentation. The deposit button is put at the foot here.
        Card(page, "OfferCard", 620).With(card =>
        {
            Say(card.Item("Kicker"), "TODAY ONLY", 25);
            Say(card.Item("Title"), "A bonus on your next deposit", 46);
            Say(card.Item("Bonus"), "+20%", 68);
            Action(card.Item("CloseButton"), "×");
            Action(card.Footed("DepositNowButton", 110, up: 60, sides: 64), "Deposit now").Primary = true;
        });
        Card(page, "InfoOverlaySheet", 400).With(sheet =>
        {
            Action(sheet.Topped("DangerButton", 110, down: 60, sides: 64), "Danger").Danger = true;
            // This button is primary and switched off at once, so the card shows the two states
            // combined.
            var off = Action(sheet.Footed("OffButton", 110, up: 60, sides: 64), "Switched off");
            (off.Primary, off.Button!.Interactable) = (true, false);
        });
    }

    public static void DeleteAccount(Node page)
    {
        var root = page.Filled("DeleteAccountOverlay").Tint(AppVisualPalette.ModalScrim, takesHits: true).Node;
        root.Item("Card").Surface(SurfaceLook.Navy).With(card =>
        {
            Text(card.Item("Eyebrow"), "ACCOUNT", 28).Color = AppVisualPalette.GoldRim;
            Text(card.Item("Title"), "Delete your account?", 52).Font = Font.Bold;
            Text(card.Item("Body"), "Your profile, your history and your coins will be gone for good.", 36);
            Text(card.Item("Blockers"), "Withdraw your balance first.", 34).Color = AppVisualPalette.DangerRim;
            // The clear tint takes hits across the whole row, so tapping the sentence works the
            // toggle as well as tapping the box.
            card.Item("ConfirmToggleRow").Tint(Color.Clear, takesHits: true).Node.Carrying<Toggle>().With(row =>
            {
                // The with expression copies the shared navy look, so the smaller radius stays
                // with this box.
                row.Item("CheckBox").Surface(SurfaceLook.Navy with { Radius = 12 });
                Text(row.Item("ConfirmToggleLabel"), "I understand that this cannot be undone.", 34);
            });
            card.Item("ConfirmInput").Surface(SurfaceLook.Navy)
                .With(field => Text(field.Filled("Text", left: 32), "DELETE", 36));
            card.Item("Buttons").With(buttons =>
            {
                buttons.Item("CancelButton").Button(SurfaceLook.NavyButton, "Cancel", "Label");
                buttons.Item("PrimaryButton").Carrying<FadeGroup>().Button(SurfaceLook.NavyButton, "Delete", "Label");
            });
        });
        // The overlay itself is the viewport and the card is what scrolls, which helps when the
        // card is taller than the screen. The card has to exist by now, as it is looked up by
        // name.
        root.Add<ScrollView>(view => (view.Viewport, view.Content) = (root.Box, root.Child("Card")!.Box));
        // The presentation is added last, when the named parts of the card are all there.
        root.Add<OverlayPanelPresentation>(overlay => overlay.DeleteAccount = true);
    }

    /// <summary>
    /// The card gets no position or size here; Fits and PreferredHeight tell the presentation to
    /// see to that.
    /// </summary>
    static OverlayPanelPresentation Card(Node page, string name, float height) =>
        page.Item(name).Surface(SurfaceLook.Navy).Node
            .Add<OverlayPanelPresentation>(card => (card.Fits, card.PreferredHeight) = (true, height));

    static OverlaySurfaceState Action(Node node, string text)
    {
        // The button comes first, because the state component is then given the surface found on
        // the same node.
        var button = node.Button(SurfaceLook.NavyButton, text);
        return node.Add<OverlaySurfaceState>(face =>
            (face.Surface, face.Button) = (node.Get<HomeReferenceSurface>(), button));
    }

    /// <summary>
    /// The call inside goes to the Say extension with font and colour, not back to this method,
    /// which takes fewer arguments and is not an extension.
    /// </summary>
    static void Say(Node node, string text, float size) => node.Say(text, size, Font.Bold, AppVisualPalette.Text);

    static Label Text(Node node, string text, float size)
    {
        var label = node.Write(text, size, Font.Regular, AppVisualPalette.Text, TextAlign.Left);
        // These texts are whole sentences, so they wrap instead of staying on one line.
        label.Wrap = true;
        return label;
    }
}
