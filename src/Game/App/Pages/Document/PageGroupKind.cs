namespace LudoMivel.Game;

/// <summary>What holds some blocks of a page together.</summary>
public enum PageGroupKind
{
    /// <summary>The centred opening of a page.</summary>
    Hero,
    Card,
    List,
    Note,
    Success,
    Alert,
}
