namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IAppLinks"/>.</summary>
public sealed class AppLinksStandIn : IAppLinks
{
    public string Latest { get; set; } = "";

    public event Action<string>? Arrived;

    public void Follow(string link)
    {
        Latest = link;
        Arrived?.Invoke(link);
    }
}
