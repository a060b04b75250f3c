namespace LudoMivel.Game;

/// <summary>
/// Carries a tap on the confirm button to the view, whoever has since cleared the button's listeners.
/// </summary>
[Single]
public sealed class LudoMivelMivelShopConfirmButtonBridge : Component, IPointerClick
{
    LudoMivelMivelShopFreshViewController? owner;

    public void Configure(LudoMivelMivelShopFreshViewController assignedOwner) => owner = assignedOwner;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary && Get<Button>() is not { IsInteractable: false })
            owner.OrNull()?.ConfirmPurchaseDirect();
    }
}
