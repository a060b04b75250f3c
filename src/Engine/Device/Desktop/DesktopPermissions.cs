namespace LudoMivel.Engine;

/// <summary>A desktop program may do what its user may do.</summary>
public sealed class DesktopPermissions : IPermissions
{
    public bool Has(string name) => true;

    public void Ask(string name) { }
}
