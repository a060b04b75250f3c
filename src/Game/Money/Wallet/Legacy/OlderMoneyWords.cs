namespace LudoMivel.Game.Legacy;

/// <summary>How the older money components find their objects, and take over buttons that nobody wired.</summary>
static class OlderMoneyWords
{
    public static readonly string[] DepositFormNames =
    [
        "WalletDepositPanel", "WalletDepositSubPanel", "WalletDepositContent", "WalletSubDeposit", "DepositPanel",
        "DepositSubPanel", "DepositContent",
    ];

    public static LudoMivelAAAHomeController? Home => Find.First<LudoMivelAAAHomeController>(inactive: true);

    /// <summary>The first in any scene; one that is shown goes before a hidden copy.</summary>
    public static Node? Loaded(string name)
    {
        Node? hidden = null;
        foreach (var node in Find.Named(name, inactive: true))
        {
            if (node.IsActive) return node;
            hidden ??= node;
        }
        return hidden;
    }

    public static Node? InActiveScene(params string[] names) => names
        .SelectMany(name => App.Scenes.Active?.Roots.Select(root => root.MaybeBelow(name)) ?? [])
        .FirstOrDefault(node => node is not null);

    /// <summary>Removes the component's object when the home system does its work.</summary>
    public static bool StandsDown(this Component older)
    {
        if (!LudoMivelHomeSystemGate.IsInstalled && !LudoMivelHomeSystemGate.SuppressLegacyBootstraps) return false;
        older.Node.Destroy();
        return true;
    }

    /// <summary>Gives a home without the home system one lasting service of this kind.</summary>
    public static void InstallService<T>(Scene scene, string name, string logTag) where T : Component, new()
    {
        if (LudoMivelHomeSystemGate.IsInstalled || scene is not { IsValid: true, Name: SceneNames.Home }) return;
        if (Find.First<T>(inactive: true) is not null) return;
        (Loaded(name) ?? new Node(name)).Carrying<T>().KeepAcrossLoads();
        Log.Info($"[{logTag}] Installed.");
    }

    /// <summary>Lets the scene settle for two frames, then repairs again and again.</summary>
    public static IEnumerator KeepRepairing(Action repair, float everySeconds)
    {
        yield return Frames.Pass(2);
        while (true)
        {
            repair();
            yield return Wait.Seconds(everySeconds);
        }
    }

    /// <summary>In lower case and without what parts words, for matching.</summary>
    public static string Squeezed(string text) =>
        string.Concat(text.ToLowerInvariant().Where(sign => !"\r\n_-/\\ ".Contains(sign)));

    public static string AllCaptions(this Button button) =>
        string.Join(' ', button.Node.AllBelow<TextGraphic>(inactive: true).Select(text => text.Text));

    public static string MatchKey(this Button button) => Squeezed(button.Node.Name + button.AllCaptions());

    /// <summary>Makes this the button's one action, unless its marker says that it already is.</summary>
    public static void BindOnce<TMarker>(this Button button, string key, Action action, string logTag)
        where TMarker : WalletBindingMarker, new()
    {
        var marker = button.Node.GetOrAdd<TMarker>();
        if (marker.key == key) return;
        button.Wire(action);
        (button.Interactable, marker.key) = (true, key);
        Log.Info($"[{logTag}] Bound {button.Node.Name} -> {key}");
    }

    public static void BringForward(this Node panel)
    {
        panel.ShowOnTop();
        panel.Get<FadeGroup>()?.SetShown(true);
    }

    public static string TypedIn(this Node panel, string input) => panel.Maybe<InputField>(input)?.Text.Trim() ?? "";
}
