namespace LudoMivel.Engine;

/// <summary>The device's clipboard.</summary>
public interface IClipboard
{
    /// <summary>Empty when nothing or no text was copied.</summary>
    string Text { get; set; }
}
