namespace LudoMivel.Engine;

/// <summary>Lets the player hand a text to another app.</summary>
public interface IShareSheet
{
    /// <summary>False when there is no such sheet; the caller then copies the text.</summary>
    bool Share(string title, string text);
}
