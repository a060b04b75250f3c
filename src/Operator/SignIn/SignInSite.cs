using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// The sign-in site. It asks for no password: whoever sits at this machine may be any of its players.
/// </summary>
public sealed class SignInSite(
    Players players, Sessions sessions, Devices devices, DeviceRequests requests, Welcome welcome) : IArea
{
    const string Path = "auth/google/start.php";

    public void Map(Desk desk)
    {
        desk.Get(Path, ask => Chooser(ask, SignInStart.Of(ask)), Access.Public);
        desk.Post(Path, Choose, Access.Public);
    }

    Reply Chooser(Ask ask, SignInStart start, string typed = "", string complaint = "")
    {
        var here = devices.On(start.Devices)?.PlayerId;
        var accounts = players.All().Where(player => !player.IsHouse).OrderBy(player => player.Id != here)
            .Select(player => new ChooserPage.Entry(player, player.Id == here, devices.Of(player) != null));
        return ChooserPage.Of(Tongue.Of(ask.Headers), [.. accounts], typed, complaint,
            isWelcomed: !devices.HadAccount(start.Devices));
    }

    Reply Choose(Ask ask)
    {
        var (start, tongue) = (SignInStart.Of(ask), Tongue.Of(ask.Headers));
        if (ask.Text("action") == "cancel") return start.Refuse("access_denied", "Sign-in was cancelled.");
        if (ask.Has("account"))
            return players.WithId(ask.Int("account")) is { IsHouse: false, IsDeleted: false } chosen
                ? Admit(chosen, start)
                : throw Refusal.Unknown("player");

        var name = ask.Text("name");
        if (Players.ProblemOf(name, tongue) is { } problem) return Chooser(ask, start, name, problem);
        name = ReadableName.Composed(name);
        if (!players.MakeRoom(name))
            return Chooser(ask, start, name,
                tongue.Say("This name is taken. Please try another.", "Ce nom est déjà pris. Essayez-en un autre."));
        var player = players.Named(name, start.Country, hasProfile: false);
        return Admit(player, start);
    }

    Reply Admit(Player player, SignInStart start)
    {
        var (ofDevice, ofPlayer) = (devices.On(start.Devices), devices.Of(player));
        var device = ofDevice?.Device ?? start.Devices[0];
        if (ofPlayer != null && ofPlayer != ofDevice)
            return start.Refuse("google_linked_other_device", "This Google account is linked to another device.",
                ("linked_email", player.Email), ("requested_email", player.Email),
                ("device_recovery_token", requests.Offer(DeviceRequest.Kinds.Recovery, player, device, ofPlayer)));
        if (ofDevice != null && ofPlayer == null)
            return start.Refuse("DEVICE_ALREADY_LINKED", "This device is linked to another account.",
                ("linked_email", players.WithId(ofDevice.PlayerId).Email), ("requested_email", player.Email),
                ("account_change_token", requests.Offer(DeviceRequest.Kinds.Change, player, device, ofDevice)));

        if (ofDevice == null)
        {
            // Whoever deletes an account and begins anew has had the gift.
            if (!devices.HadAccount(start.Devices)) welcome.Give(player);
            devices.Bind(player, device);
        }
        // Whoever approved a device knew only one of its ids.
        devices.Inherit(player, start.Devices);
        players.SetLanguage(player, start.Language);
        return start.Return(
            ("status", "success"), ("auth_token", sessions.Begin(player, device)),
            ("user_id", $"{player.Id}"), ("player_id", $"{player.Id}"), ("email", player.Email),
            ("country_code", player.Market), ("real_country_code", player.Country), ("language_code", start.Language),
            ("needs_profile_setup", player.HasProfile ? "0" : "1"),
            // The app may still remember an account that has moved away since. The bindings here decide.
            ("device_change_approved", "1"));
    }
}
