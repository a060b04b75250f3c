/*
 * Saves the name and phone to the backend and then to the device. SaveDisplayName, SaveChanges and
 * PersistProfileIdentity check the input and meet in Save, which sends only what changed, waits
 * for every reply and reports once through completed. The loading half shares two fields:
 * saveSteps shows it that a save overlapped a reading, and isInDoubt asks it for another reading.
 * One save runs at a time, because Objection refuses while IsSaving is true.
 */
namespace LudoMivel.Game;

public sealed partial class LudoMivelAAAProfilePanelBackendBinder
{
    const string Updated = "Profile updated.", SignIn = "Sign in to save profile changes.";
    const string PhoneStays = "Your phone number stays. It can be changed, but not removed.";

    public string updateNameEndpoint = "auth/profile/update_name.php";
    public string saveProfileEndpoint = "auth/profile/save_profile.php";

    // Counts the beginnings and ends of saves.
    int saveSteps;

    // A failed save may have been taken in part, or whole with its reply lost.
    bool isInDoubt;

    public bool IsSaving { get; private set; }

    public void SaveDisplayName(string? name, Action<bool, string> completed)
    {
        name = name.Or("").Trim();
        // An unchanged name needs no sign-in: Save finds nothing to send, writes the name to the
        // device again and reports success.
        if (Objection(name) is { } objection) completed(false, objection);
        else if (name == Profile.PlayerName) Save(name, null, _ => Updated, "", completed);
        else if (Client is null) completed(false, SignIn);
        else Save(name, null, message => message.Or(Updated), "Could not update profile.", completed);
    }

    public void SaveChanges(string? name, string? phone, Action<bool, string> completed)
    {
        // During a save a missing client is passed over here, so that Objection can answer with
        // "Save already in progress."
        if (!IsSaving && Client is null) completed(false, SignIn);
        else if (Objection(name) is { } objection) completed(false, objection);
        else if (phone.IsBlank()) completed(false, "Phone number is required.");
        else Save(name!.Trim(), phone!.Trim(), _ => Updated, "Could not save profile.", completed);
    }

    /// <summary>What a form does: the phone is optional, and a blank one changes nothing.</summary>
    public void PersistProfileIdentity(string name, string phone, Action<bool, string> completed)
    {
        // With a blank phone only the name is saved. If a number is already known, the success
        // message says that it stays; a failure keeps its own message.
        if (!phone.IsBlank()) SaveChanges(name, phone, completed);
        else if (Profile.PhoneNumber == "") SaveDisplayName(name, completed);
        else SaveDisplayName(name, (isSaved, message) => completed(isSaved, isSaved ? PhoneStays : message));
    }

    public void ApplyToInputs(InputField? nameInput, InputField? phoneInput, InputField? emailInput)
    {
        nameInput?.Text = Profile.PlayerName;
        phoneInput?.Text = Profile.PhoneNumber;
        emailInput?.Text = Profile.EmailAddress;
    }

    public void ShareReferral() => Invitation.Share(Profile.ShareText);

    /// <summary>
    /// Writes the name wherever the device keeps it, but leaves Profile alone; Save updates that
    /// afterwards through Show.
    /// </summary>
    public static void ApplySavedPlayerName(string name)
    {
        LudoMivelSession.PlayerName = name;
        foreach (var key in (string[])["PLAYER_NAME", "player_name", "DISPLAY_NAME", "display_name"])
            App.Settings.SetText(key, name);
        App.Settings.Save();
        PlayerDataManager.Instance?.SetName(name);
        ShowNameInOlderLobby();
    }

    /// <summary>
    /// Gives the first reason against saving, or null to go ahead. DisplayName.Problem is asked
    /// only about a changed name, so a name the player already has cannot block a new phone number.
    /// </summary>
    string? Objection(string? name) => IsSaving ? "Save already in progress."
        : name.IsBlank() ? "Name is required."
        : name!.Trim() is var chosen && chosen != Profile.PlayerName ? DisplayName.Problem(chosen)
        : null;

    /// <summary>
    /// Expects a trimmed name. A null phone means that the caller did not ask to change it.
    /// </summary>
    void Save(string name, string? phone, Func<string, string> thanks, string apology, Action<bool, string> completed)
    {
        KeyValuePair<string, string>[] names = [new("display_name", name), new("name", name), new("player_name", name)];
        var (token, isNewPhone) = (LudoMivelSession.AuthToken, phone is not null && phone != Profile.PhoneNumber);
        List<(string Path, KeyValuePair<string, string>[] Fields)> requests = [];
        if (name != Profile.PlayerName) requests.Add((updateNameEndpoint, names));
        // The phone request carries the name as well. A new name and phone make two requests, a
        // new phone alone makes one, and no change makes none.
        if (isNewPhone) requests.Add((saveProfileEndpoint, [.. names, new("phone_number", phone!)]));
        List<ProfileReply> replies = [];
        (IsSaving, saveSteps) = (true, saveSteps + 1);
        ProfileChanged?.Invoke();
        // Without requests no reply will come to call End, so it runs here and the loop below has
        // nothing to do.
        if (requests.Count == 0) End();
        // All requests go out without waiting for each other. The list is complete before the
        // first is sent, so the count matches only at the last reply, in whatever order they
        // arrive.
        foreach (var (path, fields) in requests)
            Client!.PostForm(path, fields, result =>
            {
                replies.Add(ProfileReply.Of(result));
                if (!replies[^1].IsGood && logBinding) Log.Warning($"{Tag} {path} failed: {result.StatusCode}");
                if (replies.Count == requests.Count) End();
            });

        void End()
        {
            (IsSaving, saveSteps) = (false, saveSteps + 1);
            // The player changed during the save, so nothing is written over the present session's
            // name.
            if (token != LudoMivelSession.AuthToken) completed(false, SignIn);
            else if (replies.Find(reply => !reply.IsGood) is { } refusal)
            {
                // One request may have been taken while the other was refused, so only a new
                // reading can tell what the backend holds.
                SettleDoubt();
                completed(false, refusal.Message.Or(apology));
            }
            else
            {
                ApplySavedPlayerName(name);
                // Copies Profile as it is now, not as it was when the save began, so a referral
                // code or figures that arrived meanwhile are kept.
                var saved = Profile with { PlayerName = name };
                Show(isNewPhone ? saved with { PhoneNumber = phone!, PhoneVerified = false } : saved);
                // The line is back, so what could not be read before can be now.
                if (replies.Count > 0 && ProfileLoadMessage != "") SettleDoubt();
                completed(true, thanks(replies.FirstOrDefault()?.Message ?? ""));
            }
        }
    }

    /// <summary>Reads the profile again, as soon as no older reading is under way.</summary>
    void SettleDoubt()
    {
        // While a reading is under way the wish is only noted, and RefreshProfile calls this again
        // when that reading ends. Otherwise the mark is cleared and a reading starts at once, if
        // there is a client.
        isInDoubt = IsProfileLoading;
        if (!isInDoubt && !IsDestroyed && Client is { } client) RefreshProfile(client);
    }
}
