namespace LudoMivel.Operator;

/// <summary>Stands in for the service that knows where an address is. All askers are on this machine.</summary>
public sealed class Geolocation : IArea
{
    /// <summary>The region that the machine is set to; empty when it is set to none.</summary>
    public string Country { get; set; } = new Engine.DesktopRegions().Current;

    public void Map(Desk desk) => desk.Get("json", _ => new { country_code = Country }, Access.Public);
}
