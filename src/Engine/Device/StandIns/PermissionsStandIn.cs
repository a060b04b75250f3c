namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IPermissions"/>.</summary>
public sealed class PermissionsStandIn : IPermissions
{
    public HashSet<string> Granted { get; } = [];
    public List<string> Asked { get; } = [];

    /// <summary>Whether the player says yes.</summary>
    public bool Agrees { get; set; } = true;

    public bool Has(string name) => Granted.Contains(name);

    public void Ask(string name)
    {
        Asked.Add(name);
        if (Agrees) Granted.Add(name);
    }
}
