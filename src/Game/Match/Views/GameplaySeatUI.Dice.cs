namespace LudoMivel.Game;

public sealed partial class GameplaySeatUI
{
    Action? onDiceClick;
    const int Unknown = -1;
    const float LandingSeconds = 0.28f;
    const float LandingTurn = 200;
    const float LandingJump = 0.35f;

    Routine? rolling;
    bool diceRollPending;
    double diceRollPendingStartedAt;
    int shownValue = Unknown;

    public Node? DiceRoot { get; set; }
    public Button? DiceButton { get; set; }
    public Picture? DiceImage { get; set; }
    public DiceSprites Dice { get; set; } = DiceSprites.None;

    /// <summary>Seconds that each picture of a rolling dice shows.</summary>
    public float RollingFrameRate { get; set; } = 0.08f;

    /// <summary>How long a tapped roll goes on without a result.</summary>
    public float MaxPendingRollSeconds { get; set; } = 1.2f;

    /// <summary>
    /// A dice rolls at least this long before its value shows, whoever rolled it; 0 shows the value at once.
    /// </summary>
    public float ShortestRollSeconds { get; set; }

    /// <summary>The dice is on its way.</summary>
    public bool IsDiceRolling => diceRollPending;

    /// <summary>The dice rolls, or lies there with its value.</summary>
    public bool IsDiceInPlay => diceRollPending || shownValue > 0;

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

    /// <summary>
    /// The dice as the match stands: a value shows its face, a pending roll goes on, else the dice rests.
    /// </summary>
    public void ApplyDiceTurnState(bool showDicePlaceholder, bool canRoll, bool activeTurn, int diceValue)
    {
        SetDiceVisible(showDicePlaceholder);
        SetDiceInteractable(showDicePlaceholder && canRoll && !diceRollPending);
        SetTurnArrowVisible(activeTurn);
        if (!showDicePlaceholder) StopRollAnimation();
        else if (diceValue > 0) Reveal(diceValue);
        else if (!diceRollPending || !activeTurn
            || App.Clock.RealTime - diceRollPendingStartedAt >= MaxPendingRollSeconds) ShowIdleDice();
    }

    public void StartRollAnimation()
    {
        StopRollAnimation();
        if (!SeatHasPlayer) return;
        diceRollPending = true;
        shownValue = Unknown;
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
        if (shownValue == value && !diceRollPending) return;
        var lands = diceRollPending && value > 0;
        StopRollAnimation();
        shownValue = value;
        if (DiceImage == null) return;
        DiceImage.Enabled = true;
        DiceImage.Sprite = Dice.Face(value);
        if (lands) rolling = Run(Land());
    }

    public void ShowIdleDice() => SetDiceValue(0);

    void Reveal(int value)
    {
        if (value != shownValue && !diceRollPending && ShortestRollSeconds > 0) StartRollAnimation();
        if (!diceRollPending || App.Clock.RealTime - diceRollPendingStartedAt >= ShortestRollSeconds)
            SetDiceValue(value);
    }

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

    /// <summary>Comes down turning, and lies still.</summary>
    IEnumerator Land()
    {
        var box = DiceImage!.Box;
        try
        {
            for (var elapsed = 0f; elapsed < LandingSeconds; elapsed += App.Clock.Step)
            {
                var left = 1 - elapsed / LandingSeconds;
                box.Turn = LandingTurn * left * left;
                box.Scale = new Vector2(1 + LandingJump * MathF.Sin(MathF.PI * left) * left);
                yield return null;
            }
        }
        finally
        {
            box.Turn = 0;
            box.Scale = Vector2.One;
        }
    }
}
