/*
 * Puts an empty profile panel and a full edit form into home's panel layer, then has home open one
 * of them. Both ways in share Build, which must run first because the panels are opened through
 * home by then existing nodes.
 */
namespace LudoMivel.Gallery;

/// <summary>Home's own profile, black and yellow, and its form. ProfileScene replaced both.</summary>
static class HomeProfilePanels
{
    public static void ShowPage(LudoMivelAAAHomeController home)
    {
        Build(home.Objects.Find(HomeNames.PanelLayer)!);
        home.Panels.Open("ProfilePanel");
    }

    public static void ShowForm(LudoMivelAAAHomeController home)
    {
        Build(home.Objects.Find(HomeNames.PanelLayer)!);
        home.OpenEditProfile();
    }

    /// <summary>
    /// Makes both panels whichever is asked for, so either can lead to the other.
    /// </summary>
    static void Build(Node layer)
    {
        // It builds its page when it is opened.
        layer.Filled("ProfilePanel").Hidden();
        var panel = layer.Panel("EditProfilePanel", "Edit Profile").Holding(page =>
        {
            // The radius of 125 is half the 250 side, which makes the preview a circle.
            var preview = page.Item("EditProfileAvatarRow").High(270).Centred("EditProfileAvatarPreview", 250, 250);
            preview.Surface(SurfaceLook.Navy with { Radius = 125 }, takesHits: true).Node.Tappable().ShowsState = false;
            preview.Filled("EditProfileAvatarEmoji").Write("P", 100, Font.Bold, AppVisualPalette.Text).Verbatim = true;
            page.Item("EditProfilePickPhotoButton").High(116).Button(SurfaceLook.NavyButton, "Change photo");
            var card = page.Card("EditProfileDetailsCard");
            // The first part of each pair goes into the node names: "Phone" gives
            // EditProfilePhoneLabel and EditProfilePhoneInput. The second is the wording, used as
            // the caption and again in the input.
            foreach (var (name, caption) in ((string, string)[])
                     [("Name", "Display name"), ("Phone", "Phone number"), ("Email", "Email")])
            {
                card.Paragraph($"EditProfile{name}Label", caption);
                var input = card.Item($"EditProfile{name}Input").High(120).SlabInput(caption, left: 32);
                // Size and MaxSize are set together so that the upper bound agrees with the new
                // size. Inactive labels are included to reach those not showing yet.
                foreach (var text in input.Node.AllBelow<Label>(inactive: true)) text.Size = text.MaxSize = 38;
                input.Limit = name == "Email" ? 0 : 24;
            }
            card.MainButton("EditProfileSaveButton", "Save Changes");
            card.Item("EditProfileCancelButton").High(116).Button(SurfaceLook.NavyButton, "Cancel");
        });
        panel.Carrying<SelfStyled>().HeaderButton("EditProfilePanelProfileButton", HomeIcon.Kind.People);
    }
}
