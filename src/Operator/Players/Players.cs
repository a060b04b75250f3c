using System.Security.Cryptography;
using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>Everybody who plays, the house's people too.</summary>
public sealed class Players(Database database, TimeProvider clock) : IArea
{
    public Player WithId(int id) =>
        database.One<Player>($"SELECT * FROM player WHERE id={id}") ?? throw Refusal.Unknown("player");

    /// <summary>For what would give an account something: one that is deleted gets no more.</summary>
    public Player Existing(int id) => WithId(id) is { IsDeleted: false } player
        ? player
        : throw new Refusal(409, "ACCOUNT_DELETED", "This account has been deleted.");

    public List<Player> All() => database.All<Player>($"SELECT * FROM player WHERE NOT is_deleted ORDER BY id");

    public List<Player> After(int id, int count) =>
        database.All<Player>($"SELECT * FROM player WHERE id>{id} AND NOT is_deleted ORDER BY id LIMIT {count}");

    /// <summary>The name ends in a blank, so nobody can have typed it, now or later.</summary>
    public void Forget(Player player)
    {
        database.Run($"""
            UPDATE player SET name={$"Former player {player.Id} "}, avatar='avatar_1', email='', phone='',
              language='en', is_deleted=1
            WHERE id={player.Id}
            """);
        database.Run($"DELETE FROM tally WHERE player_id={player.Id}");
    }

    /// <summary>Why nobody can be called so; null for a good name.</summary>
    public static string? ProblemOf(string name, Tongue tongue) =>
        string.IsNullOrWhiteSpace(name) || name.Length > 32
            ? tongue.Say("A name has 1 to 32 characters.", "Un nom compte de 1 à 32 caractères.")
        : ReadableName.Is(name) ? null
        : tongue.Say(ReadableName.Rule, "Utilisez des lettres latines, des chiffres et des signes simples, sans emoji.");

    public Player? WithName(string name) => database.One<Player>($"SELECT * FROM player WHERE name={name}");

    public void SetLanguage(Player player, string language) =>
        database.Run($"UPDATE player SET language={language} WHERE id={player.Id}");

    /// <summary>Made on first use.</summary>
    public Player Named(
        string name, string country = "GM", bool isHouse = false, int? portrait = null, bool hasProfile = true)
    {
        if (WithName(name) is { } known) return known;
        var avatar = "avatar_" + (portrait ?? 1 + name.Sum(c => c) % 12);
        var id = database.Insert($"""
            INSERT INTO player(name, country, avatar, is_house, joined_at, has_profile)
            VALUES({name}, {country}, {avatar}, {isHouse}, {clock.GetUtcNow()}, {hasProfile})
            """);
        var letters = string.Concat(name.Where(char.IsAsciiLetterOrDigit)).ToLowerInvariant();
        var email = $"{(letters == "" ? "player" : letters)}.{id}@play.example";
        database.Run($"UPDATE player SET email={email} WHERE id={id}");
        return WithId(id);
    }

    /// <summary>False where a person has the name. One of the house's people gives it up.</summary>
    public bool MakeRoom(string name)
    {
        if (WithName(name) is not { } holder) return true;
        if (!holder.IsHouse) return false;
        var other = HousePeople.NamesOf(holder).First(other => WithName(other) is null);
        database.Run($"UPDATE player SET name={other} WHERE id={holder.Id}");
        return true;
    }

    /// <summary>
    /// A house player with the money of those who wait, and with another name and face than theirs. Whoever has played
    /// last comes last.
    /// </summary>
    public Player FreeHousePlayer(IReadOnlyList<Player> others)
    {
        var country = others[0].Country;
        for (var round = 1; ; round++)
        {
            var free = Enumerable.Range(0, HousePeople.Of(country).Length)
                .Select(which => HousePlayer(country, which, round))
                .Where(player => !others.Any(player.IsLike) && database.One<int>(
                    $"SELECT count(*) FROM entry WHERE player_id={player.Id} AND state='Matched'") == 0)
                .MinBy(player => database.One<int>($"SELECT coalesce(max(id), 0) FROM entry WHERE player_id={player.Id}"));
            if (free != null) return free;
        }
    }

    /// <summary>One of a country's house people, or the next with that face. Names that people have are left out.</summary>
    public Player HousePlayer(string country, int which, int no = 1) => HousePeople.NamesOf(country, which)
        .Select(name => Named(name, country, isHouse: true, HousePeople.Of(country)[which].Portrait))
        .Where(player => player.IsHouse).ElementAt(no - 1);

    public static string NewToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(24));
}
