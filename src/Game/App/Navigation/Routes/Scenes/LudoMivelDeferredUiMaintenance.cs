namespace LudoMivel.Game;

/// <summary>Repairs the layout of a scene that came back a frame later, so that the tap is answered first.</summary>
public sealed class LudoMivelDeferredUiMaintenance : Component
{
    readonly HashSet<int> pendingRoots = [];

    public static void Schedule(Node? root)
    {
        if (root == null || !App.IsRunning) return;
        var instance = EnsureInstance();
        if (instance.pendingRoots.Add(root.Id)) instance.Run(instance.RunAfterVisibleFrame(root));
    }

    public static LudoMivelDeferredUiMaintenance EnsureInstance() =>
        Resident.Ensure<LudoMivelDeferredUiMaintenance>("LudoMivel_DeferredUiMaintenance");

    IEnumerator RunAfterVisibleFrame(Node root)
    {
        yield return Frames.Pass(1);
        pendingRoots.Remove(root.Id);
        if (root != null && root.IsActive) LudoMivelAdditiveSceneCacheVisibility.Repair(root);
    }
}
