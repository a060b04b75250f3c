namespace LudoMivel.Game;

/// <summary>What the account sheet is open for.</summary>
public enum AccountSheetMode { Closed, Choose, Bank, Mobile, Stablecoin, Manage }
