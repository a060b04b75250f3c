namespace LudoMivel.Game;

/// <summary>What a back or close button does when it has lost its listeners.</summary>
static class BackFallback
{
    public static bool IsNeeded(Button? button)
    {
        if (button is not { IsInteractable: true }) return false;
        if (!button.Node.Name.HoldsAny("backbutton", "closebutton", "backtobutton")) return false;
        return button.Get<LudoMivelDirectButtonRelay>() is { IsOwnershipSuspended: false, HasValidBinding: false }
            || button.Clicked.InScene.Count + button.Clicked.AddedCount == 0;
    }

    /// <summary>The panels around it first, then whoever answers the Back key: a hidden scene never does.</summary>
    public static bool TryHandle(Node button)
    {
        for (var node = button; node is not null; node = node.Parent)
            foreach (var handler in node.All<ILudoMivelAAAPanelBackHandler>().ToArray())
                if (handler.TryHandleBack()) return true;
        return App.Back.Press();
    }
}
