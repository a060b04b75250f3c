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

    public static bool IsName(string name) => name.Length is > 0 and <= 32 && ReadableName.Is(name);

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

    /// <summary>A house player with this country's money who has no other match.</summary>
    public Player FreeHousePlayer(string country)
    {
        for (var round = 1; ; round++)
            foreach (var (name, portrait) in HousePeople.Of(country))
            {
                var player = Named(round > 1 ? $"{name} {round}" : name, country, isHouse: true, portrait);
                var matches =
                    database.One<int>($"SELECT count(*) FROM entry WHERE player_id={player.Id} AND state='Matched'");
                if (player.IsHouse && matches == 0) return player;
            }
    }

    /// <summary>One of a country's house people, unless a person has taken the name.</summary>
    public Player HousePlayer(string country, int which)
    {
        var (name, portrait) = HousePeople.Of(country)[which];
        return Named(name, country, isHouse: true, portrait);
    }

    public static string NewToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(24));
}
