namespace LudoMivel.Game;

/// <summary>Tells a player's name from a word that only stands in for one.</summary>
static class SeatNames
{
    public static bool Same(string? one, string? other) => !one.IsBlank() && one.Word() == other.Word();

    /// <summary>What the running match calls a seat whose player it does not know.</summary>
    public static bool IsGenericGameplayName(string? name) => name.Word() == "you" || PlayerNames.IsUnnamed(name);

    /// <summary>What the sheet writes into a row until it knows better.</summary>
    public static bool IsGenericSeatIdentity(string? name) =>
        name.Word() is "searching" or "waiting for player" || PlayerNames.IsUnnamed(name);

    public static string Initial(string? name, string blank = "P") =>
        System.Globalization.StringInfo.GetNextTextElement(name.Or(blank)).ToUpperInvariant();
}
