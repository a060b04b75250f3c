/*
 * Polls the session, the player data and the home data hub four times a second and copies what
 * they hold into the labels, photo and dot. Both labels and the dot must be assigned before the
 * first shown update.
 */
namespace LudoMivel.Game;

/// <summary>Keeps the player's name, picture and unread dot on the card lobby's top bar.</summary>
[Single]
public sealed class ProfileChipIdentity : Component
{
    const double PollSeconds = 0.25;

    double nextPoll;
    Picture? photo;

    public Label PlayerName { get; set; } = null!;

    public Label Initial { get; set; } = null!;

    public Node NotifyDot { get; set; } = null!;

    protected override void OnUpdate()
    {
        // While hidden, nextPoll stays put, so the chip refreshes on its first due update once
        // shown.
        if (App.Clock.UnscaledTime < nextPoll || !Node.IsShown) return;
        nextPoll = App.Clock.UnscaledTime + PollSeconds;
        var name = LudoMivelSession.PlayerName;
        if (PlayerName.Text != name || Initial.Text == "")
            (PlayerName.Text, Initial.Text) = (name, LudoMivelHomeSnapshot.MakeInitial(name));
        photo ??= LudoMivelAvatarRuntime.EnsurePhotoLayer(Initial.Node.Parent, "HomePlayerPhoto", 4);
        LudoMivelAvatarRuntime.Apply(photo, Initial, PlayerDataManager.Instance?.PlayerAvatar);
        // A missing hub or a count that is not a whole number hides the dot.
        NotifyDot.Active =
            int.TryParse(LudoMivelHomeDataHub.Instance?.Current.NotificationCount, out var unread) && unread > 0;
    }
}
