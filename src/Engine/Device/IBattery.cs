namespace LudoMivel.Engine;

/// <summary>The device's battery.</summary>
public interface IBattery
{
    /// <summary>0 to 1; negative when unknown or when there is no battery.</summary>
    float Level { get; }
}
