namespace LudoMivel.Operator;

public sealed record Player(int Id, string Name, string Country, string Avatar, bool IsHouse, DateTimeOffset JoinedAt)
{
    /// <summary>Asks without being signed in.</summary>
    public static readonly Player Nobody = new(0, "", "GM", "", false, default);

    public string Market => Country is "GM" or "NG" ? Country : "INTL";

    public string Currency => Market switch { "GM" => "GMD", "NG" => "NGN", _ => "USD" };

    /// <summary>The name under which this player joins a networked room.</summary>
    public string RoomUser => "lm_user_" + Id;
}
