namespace LudoMivel.Engine;

/// <summary>What the place from which the app was installed says of that install.</summary>
public interface IInstallReferrer
{
    /// <summary>A query such as "code=RADIO&amp;campaign=may"; empty without one. It may be long in coming.</summary>
    Task<string> Read();
}
