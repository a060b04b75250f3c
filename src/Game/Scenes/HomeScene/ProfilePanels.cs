/*
 * Adds an empty, hidden profile panel and a complete form for editing the profile: a round avatar,
 * three captioned inputs, and the save and cancel buttons. No action is attached here; the nodes
 * only carry names.
 */
namespace LudoMivel.Game;

/// <summary>Home's own profile panels. The first stays empty until it is opened.</summary>
public static class ProfilePanels
{
    public static void Build(Node layer)
    {
        layer.Filled("ProfilePanel").Hidden();
        var panel = layer.Panel("EditProfilePanel", "Edit Profile").Holding(page =>
        {
            var preview = page.Item("EditProfileAvatarRow").High(270).Centred("EditProfileAvatarPreview", 250, 250);
            // A corner of 125 is half of the 250 side, which makes the square a circle.
            preview.Tint(Color.Hex("#2C5480"), corner: 125).Node.Tappable().ShowsState = false;
            preview.Filled("EditProfileAvatarEmoji").Write("P", 100, Font.Bold, AppVisualPalette.Text).Verbatim = true;
            page.Item("EditProfilePickPhotoButton").High(116).Button(SurfaceLook.NavyButton, "Change photo");
            var card = page.Card("EditProfileDetailsCard");
            // The first word goes into the node names, so Phone gives EditProfilePhoneLabel and
            // EditProfilePhoneInput; the second is what the player reads.
            foreach (var (name, caption) in ((string, string)[])
                     [("Name", "Display name"), ("Phone", "Phone number"), ("Email", "Email")])
            {
                card.Paragraph($"EditProfile{name}Label", caption);
                var input = card.Item($"EditProfile{name}Input").High(120).SlabInput(caption, left: 32);
                // Inactive labels are included, so text that is hidden at this moment gets the
                // same size.
                foreach (var text in input.Node.AllBelow<Label>(inactive: true)) text.Size = 38;
                input.Limit = name == "Email" ? 0 : 24;
            }
            card.MainButton("EditProfileSaveButton", "Save Changes");
            card.Item("EditProfileCancelButton").High(116).Button(SurfaceLook.NavyButton, "Cancel");
        });
        panel.HeaderButton("EditProfilePanelProfileButton", HomeIcon.Kind.People);
    }
}
