namespace LudoMivel.Game;

/// <summary>The addresses and sentences in which the purchases of two services differ.</summary>
public sealed record ServiceWords(
    PanelAction Preview, string QuotePath, string BuyPath, string IdPrefix, string SignIn, string Calculating,
    string Processing, string Failed, string Changed, string ChangedStatus);
