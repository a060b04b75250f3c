namespace LudoMivel.Game.Legacy;

/// <summary>
/// Binds the buttons of a retired gameplay scene by their names. Not for the live board, whose quit pop-up has a button
/// of one of these names. MatchQuit replaced it. Shown in "Legacy.Retired.Match".
/// </summary>
public sealed class LudoMivelGameplayReturnButtonBinder : Component
{
    const string Tag = "[LudoMivelGameplayReturnButtonBinder]";

    [MayBeEmpty]
    public LudoMivelGameplayReturnRouter? router;
    public bool bindOnEnable = true, replaceExistingListeners = true, logBindings = true;

    public static string GetPath(Node? node) => node.OrNull()?.FullPath ?? "";

    public void AutoWire() => router = router.OrNull() ?? Get<LudoMivelGameplayReturnRouter>()
        ?? Find.First<LudoMivelGameplayReturnRouter>(inactive: true);

    public void Bind()
    {
        if (router == null)
        {
            Log.Warning($"{Tag} Router missing.");
            return;
        }
        BindButtonsByName("HomeButton", router.ReturnHome);
        foreach (var name in (string[])["ResultHomeButton", "OkayButton", "OKButton", "OkButton"])
            BindButtonsByName(name, router.ReturnAfterResult);
        BindButtonsByName("PlayAgainButton", router.PlayAgainLocalCup);
        BindButtonsByName("ConfirmQuitButton", router.QuitToHome);
    }

    public void BindButtonsByName(string name, Action action)
    {
        foreach (var button in Find.All<Button>(inactive: true).Where(button => button.Node.Name == name))
        {
            if (replaceExistingListeners) button.Clicked.RemoveAll();
            button.Clicked.Add(action);
            if (logBindings) Log.Info($"{Tag} Bound {GetPath(button.Node)} -> AppShell");
        }
    }

    protected override void OnWake() => WireAndBind();

    protected override void OnEnable()
    {
        if (bindOnEnable) WireAndBind();
    }

    void WireAndBind()
    {
        AutoWire();
        Bind();
    }
}
