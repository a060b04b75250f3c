namespace LudoMivel.Engine;

public enum SceneMode
{
    /// <summary>In place of all others.</summary>
    Single,

    /// <summary>Over the others.</summary>
    Additive,
}
