namespace LudoMivel.Engine;

/// <summary>Is given all keys and letters while its object is selected, Enter too.</summary>
public interface ITyping
{
    void OnTyping(in RawInput input);

    /// <summary>Whether Escape ends the writing, and goes back only by the next press.</summary>
    bool TakesEscape { get; }
}
