namespace LudoMivel.Engine;

/// <summary>Links that lead into the app, such as the way back from a sign-in page.</summary>
public interface IAppLinks
{
    /// <summary>The newest link, the one the app was started with included; empty without one.</summary>
    string Latest { get; }

    /// <summary>A link came while the app runs. On the main thread.</summary>
    event Action<string>? Arrived;

    /// <summary>Lets a link arrive as if from outside: for pages that the app shows itself.</summary>
    void Follow(string link);
}
