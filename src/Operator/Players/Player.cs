using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <param name="Email">Made up with the account, and its own for good.</param>
/// <param name="HasProfile">False from the sign-in page until the profile is set up.</param>
/// <param name="IsDeleted">Only its number is left, for the bookings and matches that name it.</param>
public sealed record Player(int Id, string Name, string Country, string Avatar, bool IsHouse, DateTimeOffset JoinedAt,
    string Email = "", string Phone = "", string Language = "en", bool HasProfile = true, bool IsDeleted = false,
    string Photo = "")
{
    /// <summary>Asks without being signed in.</summary>
    public static readonly Player Nobody = new(0, "", "GM", "", false, default);

    /// <summary>As all can read it: one from before the rule for names may hold letters that would be dots.</summary>
    public string Name { get; init; } = Name == "" ? ""
        : ReadableName.PartOf(Name) is { Length: > 0 } part ? part : $"Player {Id}";

    public string Market => Country is "GM" or "NG" ? Country : "INTL";

    public string Currency => Market switch { "GM" => "GMD", "NG" => "NGN", _ => "USD" };

    /// <summary>Below the operator's address; empty for a player without a photo.</summary>
    public string PhotoPath => Photo == "" ? "" : Uploads.PathOf(Photo);

    /// <summary>Empty for a player with a photo: the app shows a portrait before it.</summary>
    public string Portrait => Photo == "" ? Avatar : "";

    string FirstName => Name.Split(' ')[0];

    /// <summary>So like that others would take them for one.</summary>
    public bool IsLike(Player other) => Avatar == other.Avatar || FirstName.Equals(other.FirstName, StringComparison.OrdinalIgnoreCase);

    /// <summary>The name under which this player joins a networked room.</summary>
    public string RoomUser => "lm_user_" + Id;
}
