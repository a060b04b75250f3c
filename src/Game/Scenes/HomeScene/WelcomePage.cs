/*
 * Lays out a page of artwork with a headline and a short text from the caller, and returns its
 * canvas. Build prepares sound and input, then hangs the content on a node named "Page". AddButton
 * finds that node again by name, so it needs a canvas that has such a child; a caller can use it
 * on the returned canvas to add more buttons.
 */
namespace LudoMivel.Game;

/// <summary>A plain page: the word mark, MrMivel, a few words, and the way to a practice match.</summary>
static class WelcomePage
{
    /// <returns>The canvas.</returns>
    public static Node Build(string name, string headline, string text)
    {
        SceneSound.Carry();
        Stage.Input();
        var canvas = Stage.Canvas(name).Carrying<FitWholePage>().Backed();
        canvas.Add<LudoMivelButtonSoundBinder>();

        var page = canvas.Centred("Page", 1080, 1920);
        page.Hung("Wordmark", Anchor.Top, new(0, -130), new(720, 137)).Show("Brand/wordmark");
        var glow = page.Centred("Glow", 1300, 1300, up: 230).Tint(AppVisualPalette.GoldRim.WithAlpha(0.3f));
        glow.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        page.Centred("MrMivel", 620, 770, up: 230).Show("Brand/mivelWelcome");
        page.Centred("Headline", 920, 100, up: -270).Say(headline, 76, Font.Black, AppVisualPalette.Text);
        page.Centred("Words", 860, 130, up: -390).Say(text, 42, Font.Regular, AppVisualPalette.Muted);
        AddButton(canvas, "PracticeButton", row: 0, SurfaceLook.GoldButton, "Practice with Mr Mivel")
            .Clicked.Add(() => App.Scenes.Load(MrMivelPracticeController.SceneName));
        page.Hung("LegalButton", Anchor.Bottom, new(0, 14), new(640, 76))
            .Button(SurfaceLook.Navy, "Rules, terms and privacy", size: 32)
            .Clicked.Add(() => LudoMivelInAppWebView.Open(Sites.Current.LegalPage("home")));
        return canvas;
    }

    public static Button AddButton(Node canvas, string name, int row, SurfaceLook look, string text)
    {
        // Rows go downwards: row 0 sits at 270 and row 1 at 100. A step of 170 with a height of
        // 140 leaves 30 between two buttons.
        var node = canvas.Child("Page")!.Hung(name, Anchor.Bottom, new(0, 270 - 170 * row), new(860, 140));
        var button = node.Button(look, text);
        // The label exists once Button has run, so its size is set after that.
        node.GetBelow<Label>(inactive: true)!.Size = 48;
        return button;
    }
}
