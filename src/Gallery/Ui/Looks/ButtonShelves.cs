namespace LudoMivel.Gallery;

/// <summary>Buttons that were authored without a thought for type, colour or motion.</summary>
static class ButtonShelves
{
    static readonly Color Navy = AppVisualPalette.NavyTop, Gold = AppVisualPalette.GoldTop;

    public static void Build(Node wall)
    {
        var type = new Shelf(wall, "Captions", 300, 100);
        type.Place("white on gold").PlainButton("JoinButton", "Join now", Gold);
        type.Place("white on light").PlainButton("CopyButton", "Copy", Color.Hex("#E8EEF7"));
        type.Place("dark on navy").PlainButton("CancelButton", "Cancel", Navy, Color.Black);
        type.Place("no call to action").PlainButton("RulesTab", "Rules", Navy);
        type.Place("authored green").PlainButton("DepositButton", "Deposit", Color.Hex("#2ECC71"));
        type.Place("older text").Button(SurfaceLook.Navy).Node.Filled("Text")
            .Add<PlainLabel>(text => (text.Text, text.Align) = ("Continue", TextAlign.Center));

        var effects = new Shelf(wall, "Panel effects, by name", 300, 100);
        foreach (var name in (string[])["HelpRow", "CupActionCard", "WeekChip", "ClaimButton", "InfoIconButton"])
            effects.Place(name).PlainButton(name, $"{LudoMivelAAAPanelPrototypeFxEnsure.Classify(name)}", Navy)
                .Node.Carrying<Shadow>().Carrying<LudoMivelAAAPanelPrototypeFxHost>()
                .Add<Outline>(rim => (rim.Color, rim.Distance) = (AppVisualPalette.BlueRim, new(2)));

        var motion = new Shelf(wall, "Press motion", 300, 100);
        Moving<ContinueButtonClickPop>(motion, "Pop").PlayContinueSoundOnClick = true;
        Moving<LudoMivelCinematicButtonFX>(motion, "Hold");
        Moving<LudoMivelCinematicButton>(motion, "Dip");
        Moving<LudoMivelButtonSfxAnimator>(motion, "Slower dip");
        motion.Place("safety alone").Button(SurfaceLook.Navy, "Slight");
        Moving<LudoMivelSelectableTintGuard>(motion, "Locked").Get<Button>()!.Interactable = false;

        var marks = new Shelf(wall, "Marks", 120, 120);
        marks.Place("pulse").Tint(Gold, corner: 60).Node.Add<LudoMivelAAAPulseGraphic>();
        marks.Place("spinner").Show("Emoji/2699").Node.Add<LudoMivelAAASpinner>();
    }

    static T Moving<T>(Shelf shelf, string text) where T : Component, new() =>
        shelf.Place(typeof(T).Name.Replace("LudoMivel", "")).Button(SurfaceLook.Navy, text).Node.Add<T>();
}
