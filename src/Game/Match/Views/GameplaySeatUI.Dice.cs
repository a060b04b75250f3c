using System.Collections;
using LudoMivel.Engine;

namespace LudoMivel.Game;

public sealed partial class GameplaySeatUI
{
    Action? onDiceClick;
    Routine? rolling;
    bool diceRollPending;
    double diceRollPendingStartedAt;

    public Node? DiceRoot { get; set; }
    public Button? DiceButton { get; set; }
    public Picture? DiceImage { get; set; }
    public DiceSprites Dice { get; set; } = DiceSprites.None;

    /// <summary>Seconds that each picture of a rolling dice shows.</summary>
    public float RollingFrameRate { get; set; } = 0.08f;

    /// <summary>How long a tapped roll goes on without a result.</summary>
    public float MaxPendingRollSeconds { get; set; } = 1.2f;

    /// <summary>What a tap on the dice does while a player sits here.</summary>
    public void BindDiceClick(Action? callback) => onDiceClick = callback;

    public void SetDiceVisible(bool visible)
    {
        if (DiceRoot != null) DiceRoot.Active = visible;
    }

    public void SetDiceInteractable(bool interactable)
    {
        if (DiceButton != null) DiceButton.Interactable = interactable;
    }

    /// <summary>The dice as the match stands: a value shows its face, a pending roll goes on, else the dice rests.</summary>
    public void ApplyDiceTurnState(bool showDicePlaceholder, bool canRoll, bool activeTurn, int diceValue)
    {
        SetDiceVisible(showDicePlaceholder);
        SetDiceInteractable(showDicePlaceholder && canRoll && !diceRollPending);
        SetTurnArrowVisible(activeTurn);
        if (!showDicePlaceholder) StopRollAnimation();
        else if (diceValue > 0) SetDiceValue(diceValue);
        else if (!diceRollPending || !activeTurn || App.Clock.RealTime - diceRollPendingStartedAt >= MaxPendingRollSeconds) ShowIdleDice();
    }

    public void StartRollAnimation()
    {
        StopRollAnimation();
        if (!SeatHasPlayer) return;
        diceRollPending = true;
        diceRollPendingStartedAt = App.Clock.RealTime;
        if (DiceImage == null) return;
        DiceImage.Enabled = true;
        if (Dice.Rolling.Count > 0) rolling = Run(Roll());
    }

    public void StopRollAnimation()
    {
        diceRollPending = false;
        rolling?.Stop();
        rolling = null;
    }

    public void SetDiceValue(int value)
    {
        StopRollAnimation();
        if (DiceImage == null) return;
        DiceImage.Enabled = true;
        DiceImage.Sprite = Dice.Face(value);
    }

    public void ShowIdleDice() => SetDiceValue(0);

    void TapDice()
    {
        if (SeatHasPlayer) onDiceClick?.Invoke();
    }

    IEnumerator Roll()
    {
        var pause = Wait.Seconds(RollingFrameRate);
        for (var frame = 0; ; frame = (frame + 1) % Dice.Rolling.Count)
        {
            DiceImage!.Sprite = Dice.Rolling[frame];
            yield return pause;
        }
    }
}
