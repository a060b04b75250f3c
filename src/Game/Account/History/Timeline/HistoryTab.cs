namespace LudoMivel.Game;

/// <summary>The tabs of the timeline. An item's category is one of the last three.</summary>
public enum HistoryTab { All, Matches, Events, Wallet }
