using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The first scene. It also brings the services that stay for the whole run.</summary>
public static class SplashScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Splash, _ => Control(BuildPage()));

    /// <summary>The services, and the controller that drives these parts.</summary>
    internal static void Control(SplashParts parts)
    {
        SceneSound.Carry();
        ChromeScene.Carry();
        GoogleAuthManager.Carry();
        Stage.Input();
        new Node(nameof(SplashManager)).Carrying<LudoMivelForceFirstOnboardingRoute>()
            .Add<SplashManager>(manager => manager.Parts = parts);
    }

    internal static SplashParts BuildPage()
    {
        var canvas = Stage.Canvas("SplashCanvas");
        var (page, parts) = (new PrototypePage(), new SplashParts());
        var view = canvas.Add<SplashPrototypeView>(view => (view.Boxes, view.Types) = (page.Boxes, page.Types));
        canvas.Filled("SplashBackground").Add<SplashPrototypeGraphic>();
        canvas.Filled("SplashBackgroundPattern").Add<SplashPrototypePattern>();
        view.Safe = canvas.Filled(BarLook.CanvasName).Carrying<LudoMivelSplashCountryPillBranding>().With(safe =>
        {
            (view.Brand, view.BrandArrival) = Block(safe, "Brand", brand =>
            {
                page.Placed(brand, "Mark", 147, -88, 96, 96).Show("Brand/appIcon");
                page.Placed(brand, "Wordmark", 45, 38, 300, 57).Show("Brand/wordmark");
                (view.Tagline, view.TaglineArrival) = Block(brand, "Tagline", tagline =>
                {
                    page.Write(tagline.Filled("TaglineText"), 15, 600, Muted);
                    Pills(page, tagline);
                });
            });
            (view.Loading, view.LoadingArrival) = Block(safe, "LoadingGroup", loading =>
            {
                view.Track = page.Placed(loading, "Track", 110, 16, 170, 4)
                    .Add<SplashPrototypeGraphic>(track => track.LoadingTrack = true);
                view.Status = page.Write(page.Placed(loading, "Status", 20, 32, 350, 20), 9, 600, Muted);
                view.Status.Text = "SETTING UP THE BOARD";
                Dots(page.Placed(loading, "LoadingDots", 173, 60, 44, 12));
                // Never seen, but with it the home loader lays no bar of its own over the splash.
                parts.LoadingBarFill = loading.Item("LoadingBarFill").Hidden().Tint(Gold);
            });
            (view.Publisher, view.PublisherArrival) = Block(safe, "Publisher", publisher =>
            {
                page.Write(page.Placed(publisher, "Markets", 0, 10, 260, 18), 12, 600, White).Text =
                    "The Gambia, Nigeria and beyond";
                page.Write(page.Placed(publisher, "Care", 0, 30, 260, 16), 11, 400, Muted).Text =
                    "18+ · Play responsibly";
            });
            parts.VersionText = page.Write(safe.Item("VersionText"), 10, 400, Muted.WithAlpha(0.7f));
            view.Footer = parts.VersionText.Box;
        }).Box;
        parts.LoadingGroup = view.LoadingArrival;
        return parts;
    }

    static (Engine.Box, FadeGroup) Block(Node parent, string name, Action<Node> children)
    {
        var block = parent.Item(name).With(children);
        return (block.Box, block.Add<FadeGroup>());
    }

    static void Pills(PrototypePage page, Node tagline)
    {
        foreach (var (index, code) in LudoMivelSplashCountryPillBranding.SupportedPillCodes.Index())
        {
            var pill = page.Placed(tagline, LudoMivelSplashCountryPillBranding.PillPrefix + code,
                62 + 47 * index, 40, 38, 20);
            pill.Tint(Color.White, corner: 24);
            pill.Add<Outline>(border => border.Distance = new(1.5f));
            var label = page.Write(pill.Filled("Code"), 9, 600, White);
            (label.Text, label.Verbatim) = (code, true);
        }
    }

    internal static void Dots(Node row)
    {
        for (var i = 0; i < 3; i++)
        {
            var dot = row.Between($"LoadingDot_{i + 1}", i / 3f, 0, (i + 1) / 3f, 1);
            dot.Filled("Glow").Tint(Color.White).Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
            dot.Centred("Core", 12, 12).Tint(Color.White, corner: 8);
        }
        row.Add<LudoMivelSplashLoadingDots>();
    }
}
