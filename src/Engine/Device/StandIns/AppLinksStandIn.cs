namespace LudoMivel.Engine;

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
