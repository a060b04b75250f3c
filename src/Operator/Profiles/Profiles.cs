using System.Text.RegularExpressions;

namespace LudoMivel.Operator;

/// <summary>What players say about themselves. Saying it twice changes nothing.</summary>
public sealed partial class Profiles(Database database, Players players) : IArea
{
    public void Map(Desk desk)
    {
        desk.Post("auth/profile/save_profile.php", ask => Save(ask));
        desk.Post("auth/profile/update_name.php", ask => new { name = Rename(ask) });
    }

    [GeneratedRegex(@"^\+[0-9]{7,15}\z")]
    private static partial Regex PhoneNumber();

    object Save(Ask ask)
    {
        var (id, phone) = (ask.Player.Id, ask.Text("phone_number"));
        if (phone == "") phone = ask.Player.Phone;
        else if (!PhoneNumber().IsMatch(phone)) throw Refusal.Invalid("Enter a valid phone number.");
        Rename(ask);
        if (ask.Text("referral_code", 32) is { Length: > 0 } code && !ask.Player.HasProfile)
            database.Run($"INSERT INTO given_referral(player_id, code) VALUES({id}, {code})");
        database.Run($"UPDATE player SET phone={phone}, has_profile=1 WHERE id={id}");
        return new { phone_number = phone };
    }

    string Rename(Ask ask)
    {
        var name = ask.Text("display_name").Trim();
        if (name.Length is < 2 or > 20 || !Players.IsName(name))
            throw Refusal.Invalid("Enter a display name with 2–20 characters.");
        if (players.WithName(name) is { } holder && holder.Id != ask.Player.Id)
            throw new Refusal(409, "NAME_TAKEN", "That name is taken. Choose another one.");
        database.Run($"UPDATE player SET name={name} WHERE id={ask.Player.Id}");
        return name;
    }
}
