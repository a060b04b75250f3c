namespace LudoMivel.Game;

/// <summary>Services that live as long as the app, one of each.</summary>
static class Resident
{
    public static T Ensure<T>(string objectName) where T : Component, new()
    {
        if (Find.First<T>(inactive: true) is { } there) return there;
        var node = new Node(objectName);
        node.KeepAcrossLoads();
        return node.Add<T>();
    }
}
