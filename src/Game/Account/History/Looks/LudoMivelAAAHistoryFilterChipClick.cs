namespace LudoMivel.Game;

/// <summary>Answers a tap on a filter chip whatever a look has done to its button.</summary>
[Single]
public sealed class LudoMivelAAAHistoryFilterChipClick : Component, IPointerClick
{
    Action? clickAction;

    public void Configure(Action? action) => clickAction = action;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsActiveAndEnabled && pointer.Button == PointerButton.Primary) clickAction?.Invoke();
    }
}
