namespace LudoMivel.Engine;

public interface IPhotoPicker
{
    /// <summary>Lets the player choose one picture. The answer comes once, on the main thread.</summary>
    void Pick(Action<PhotoChoice> chosen);
}
