namespace LudoMivel.Engine;

/// <summary>Whether a scene takes the place of the others or joins them.</summary>
public enum SceneMode
{
    /// <summary>In place of all others.</summary>
    Single,

    /// <summary>Over the others.</summary>
    Additive,
}
