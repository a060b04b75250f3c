namespace LudoMivel.Engine;

/// <summary>Lets the player choose a photo.</summary>
public interface IPhotoPicker
{
    /// <summary>Lets the player choose one picture. The answer comes once, on the main thread.</summary>
    void Pick(Action<PhotoChoice> chosen);
}
