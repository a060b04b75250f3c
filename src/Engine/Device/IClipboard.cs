namespace LudoMivel.Engine;

public interface IClipboard
{
    /// <summary>Empty when nothing or no text was copied.</summary>
    string Text { get; set; }
}
