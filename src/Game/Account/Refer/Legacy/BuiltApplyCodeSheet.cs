namespace LudoMivel.Game.Legacy;

/// <summary>
/// The entry and the form for a friend's code on a panel without them; shown in "Legacy.Refer.Cards".
/// </summary>
static class BuiltApplyCodeSheet
{
    public static void Build(LudoMivelAAAReferralApplyCodeSheet sheet)
    {
        var root = sheet.Node.MaybeBelow("ReferEarnV3Root") ?? sheet.Node;
        var entry = (root.GetBelow<ScrollView>(inactive: true)?.Content?.Node ?? root)
            .Topped("ReferEarnApplyCodeEntryButton", 76).High(76);
        sheet.entryButton =
            Action(entry, "HAVE A REFERRAL CODE?  APPLY IT", 24, new(0.12f, 0.12f, 0.1f), new(1, 0.84f, 0.12f));

        sheet.overlay = sheet.Node.Filled("ReferEarnApplyCodeOverlay").Hidden();
        sheet.overlay.Tint(Color.Black.WithAlpha(0.82f)).Node.Filled("Dim").Tappable().Calling(() => sheet.TryClose());
        var card = sheet.overlay.Between("ReferEarnApplyCodeCard", 0.06f, 0.5f, 0.94f, 0.5f)
            .Column(18, Alignment.Top).Padded(30).Fitted().Tint(Grey(0.055f), takesHits: true).Node;
        card.Item("Title").High(52).Say("Apply referral code", 32, Font.Bold, Color.White);
        card.Item("Note").High(64)
            .Say("Apply the code before your first deposit or paid game.", 20, Font.Regular, new(0.78f, 0.78f, 0.72f));
        sheet.input = Input(card.Item("ReferralCodeInput").High(78).Tint(Grey(0.12f), takesHits: true).Node);
        var actions = card.Item("Actions").High(72).Row(14, expand: true);
        Action(actions.Item("CANCELButton"), "CANCEL", 22, Grey(0.2f), Color.White).Calling(() => sheet.TryClose());
        sheet.applyButton =
            Action(actions.Item("APPLYCODEButton"), "APPLY CODE", 22, new(1, 0.82f, 0.08f), Color.Black);
    }

    static Color Grey(float light) => new(light, light, light);

    static Button Action(Node button, string caption, float size, Color fill, Color ink)
    {
        button.Tint(fill).Node.Filled("Label", 10, 8, 10, 8).Say(caption, size, Font.Bold, ink);
        return button.Tappable();
    }

    static InputField Input(Node field)
    {
        var area = field.Filled("TextArea", 18, 10, 18, 10).Clipped();
        var empty = area.Filled("Placeholder").Write("ENTER CODE", 24, Font.Regular, Color.White.WithAlpha(0.34f));
        var typed = area.Filled("Text").Write("", 28, Font.Bold, Color.White);
        typed.Verbatim = true;
        return field.Add<InputField>(input =>
            (input.Viewport, input.Placeholder, input.Label) = (area.Box, empty, typed));
    }
}
