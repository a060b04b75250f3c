/*
 * Builds two hidden confirmation cards on the settings panel, one for logging out and one for
 * deleting the account. Both start from Card and end with Buttons; the delete card adds a list of
 * blockers, a tick and a typed word in between.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The two cards that ask before a player leaves: logging out, and deleting the account.</summary>
public static class SettingsConfirms
{
    public static void Build(Node panel)
    {
        var card = Card(panel, "SettingsLogoutConfirmPanel", "Log out?",
            "Your balance and your progress stay with your account. Sign in again whenever you like.");
        Buttons(card, "LogoutButton", "Log out");

        // Title and body are left empty here, unlike those of the logout card, so they must be
        // written before the card is shown.
        card = Card(panel, "SettingsDeleteConfirmPanel", "", "");
        // Card paints every eyebrow gold, so the red has to come after it.
        card.Child("Eyebrow")!.Get<Label>()!.Color = Red;
        card.Prose("Blockers", "", 14, Font.SemiBold, Red).Markup = false;
        Tick(card.Item("ConfirmToggleRow").High(44));
        card.Item("ConfirmInput").High(48).SlabInput("Type DELETE");
        Buttons(card, "PrimaryButton", "Continue");
    }

    static Node Card(Node panel, string name, string title, string body)
    {
        var card = panel.Filled(name).Hidden().Whooshing().DialogCard();
        card.Prose("Eyebrow", "YOUR ACCOUNT", 11, Font.Bold, Gold);
        card.Prose("Title", title, 22, Font.Bold, White);
        card.Prose("Body", body, 14, Font.Regular, Muted);
        return card;
    }

    /// <summary>
    /// The name goes to the confirming button only; the other is "CancelButton" on both cards.
    /// </summary>
    static void Buttons(Node card, string name, string caption)
    {
        var row = card.Item("Buttons").High(48).Row(10);
        row.Item("CancelButton").Share(1).SlabButton("Cancel");
        row.Item(name).Share(1).SlabButton(caption, gold: true);
    }

    static void Tick(Node row)
    {
        // The invisible tint takes hits, so the whole row of 44 units answers a tap and not just
        // the box of 28.
        row.Tint(Color.Clear, takesHits: true);
        var box = row.Hung("CheckBox", Anchor.Left, default, new(28));
        box.Slab(7).PrototypeRim = Gold;
        var mark = box.Centred("Mark", 20, 20)
            .Add<SettingsFullPageIcon>(icon => (icon.Shows, icon.Color) = (SettingsFullPageIcon.Kind.Check, Gold));
        row.Filled("ConfirmToggleLabel", left: 40)
            .Say("I understand that this cannot be undone.", 14, Font.SemiBold, White, TextAlign.Left);
        row.Add<Toggle>(toggle => toggle.Mark = mark);
    }
}
