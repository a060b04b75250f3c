namespace LudoMivel.Game.Legacy;

/// <summary>Opens and closes the rules that rise over the panel.</summary>
public sealed class LudoMivelGlobalCombatRulesDropup : Component
{
    [MayBeEmpty]
    public Node? overlayRoot;

    [MayBeEmpty]
    public Button? openButton, closeButton, backdropButton;

    public void Open() => overlayRoot.OrNull()?.Active = true;

    public void Close() => overlayRoot.OrNull()?.Active = false;

    protected override void OnWake()
    {
        Close();
        Bind(openButton, Open);
        Bind(closeButton, Close);
        Bind(backdropButton, Close);
    }

    static void Bind(Button? button, Action action)
    {
        if (button == null) return;
        button.Clicked.Remove(action);
        button.Clicked.Add(action);
    }
}
