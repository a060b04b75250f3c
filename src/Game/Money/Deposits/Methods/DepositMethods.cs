namespace LudoMivel.Game;

/// <summary>The app's words for the ways to pay.</summary>
public static class DepositMethods
{
    public const string Mobile = "mobile", Bank = "bank", Card = "card", Stablecoin = "stablecoin";

    /// <summary>Stand in the list of methods while there is none to choose.</summary>
    public const string Loading = "loading", Unavailable = "unavailable";
}
