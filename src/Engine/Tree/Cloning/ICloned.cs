namespace LudoMivel.Engine;

/// <summary>A setting that copies itself when its component is cloned; held in a public, settable member.</summary>
public interface ICloned
{
    /// <summary>The copy for the clone. <see cref="CloneMap.Of{T}"/> re-points what it refers to.</summary>
    object CloneFor(CloneMap map);
}
