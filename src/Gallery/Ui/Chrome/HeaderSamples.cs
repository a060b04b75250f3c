/*
 * Builds two headers and two raised buttons below one another on a page. For each header, the
 * parts are made inside the callback that adds the presentation component and are assigned to its
 * properties there. Write gives the texts a common style, and Polished makes the icon buttons.
 */
namespace LudoMivel.Gallery;

/// <summary>The two kinds of header, and the raised skin of the first steps.</summary>
static class HeaderSamples
{
    public static void Build(Node page)
    {
        var activity = page.Topped("ActivityHeader", 200, down: 60);
        activity.Add<ActivityHeaderPresentation>(header =>
        {
            header.TitleWrap = activity.Item("TitleWrap").Box;
            header.Title = Write(header.TitleWrap.Node.Item("Title"), "History");
            header.Subtitle = Write(activity.Item("Subtitle"), "Your games and your money");
            header.Back = Polished(activity.Item("Leave"), HomeIcon.Kind.Back);
            header.Action = Polished(activity.Item("Reload"), HomeIcon.Kind.Refresh);
        });

        var plain = page.Topped("PlainHeader", 200, down: 420);
        plain.Add<HeaderSubtitlePresentation>(header =>
        {
            // The heading keeps 220 free on both sides.
            header.Heading = Write(plain.Topped("Heading", 70, sides: 220), "Rewards");
            header.Subtitle = Write(plain.Item("Line"), "A subtitle stays under its heading, on two lines at most");
        });

        foreach (var (index, text) in ((string[])["Continue", "Choose first"]).Index())
        {
            // The buttons begin at 720 and 900; at a height of 130 that leaves 50 between them.
            var button = page.Topped(text, 130, down: 720 + 180 * index, sides: 120)
                .Button(SurfaceLook.GoldButton, text);
            // Only the first button can be tapped, so the skin is seen in both its enabled and its
            // disabled state.
            button.Interactable = index == 0;
            button.Node.Add<OnboardingRaisedSkin>(skin =>
                (skin.Button, skin.Surface) = (button, button.Get<HomeReferenceSurface>()));
        }
    }

    static Label Write(Node node, string text) => node.Write(text, 54, Font.SemiBold, AppVisualPalette.Text);

    static Button Polished(Node node, HomeIcon.Kind kind)
    {
        // Surface and icon take their names from the presentation's own constants, so a change of
        // those names carries over to here. The icon is made second and so lies over the surface.
        node.Filled(ActivityHeaderPresentation.SurfaceName).Surface(SurfaceLook.NavyButton);
        node.Filled(ActivityHeaderPresentation.IconName, 16, 16, 16, 16).Add<HomeReferenceIcon>().Shows = kind;
        return node.Tappable();
    }
}
