namespace LudoMivel.Game;

/// <summary>What the scene gives its controller; all of it is required.</summary>
public sealed partial class MrMivelPracticeController
{
    public Node SafeArea { get; set; } = null!;
    public Node BoardSlot { get; set; } = null!;

    /// <summary>1000 units square, scaled to the slot.</summary>
    public Node BoardScaler { get; set; } = null!;

    /// <summary>Element s - 1 is the cell of step s.</summary>
    public Node[] HumanPath { get; set; } = [];
    public Node[] BotPath { get; set; } = [];
    public GameplayTokenUI[] HumanTokens { get; set; } = [];
    public GameplayTokenUI[] BotTokens { get; set; } = [];

    public GameplaySeatUI HumanSeat { get; set; } = null!;
    public GameplaySeatUI BotSeat { get; set; } = null!;
    public HomeReferenceSurface HumanSurface { get; set; } = null!;
    public HomeReferenceSurface BotSurface { get; set; } = null!;
    public Node HumanTimerBadge { get; set; } = null!;
    public Node BotTimerBadge { get; set; } = null!;
    public Picture BotPortrait { get; set; } = null!;

    public Label Timer { get; set; } = null!;
    public Label Status { get; set; } = null!;
    public Label HumanSeconds { get; set; } = null!;
    public Label BotSeconds { get; set; } = null!;

    /// <summary>Panels over the board and the shade below them: siblings, hidden at the start.</summary>
    public Node Settings { get; set; } = null!;
    public Node Quit { get; set; } = null!;
    public Node Dim { get; set; } = null!;
    public Node Result { get; set; } = null!;

    public Button SettingsButton { get; set; } = null!;
    public Button SettingsClose { get; set; } = null!;
    public Button SettingsCloseFooter { get; set; } = null!;
    public Button SettingsQuit { get; set; } = null!;
    public Button QuitClose { get; set; } = null!;
    public Button QuitStay { get; set; } = null!;
    public Button QuitConfirm { get; set; } = null!;
    public Button Replay { get; set; } = null!;
    public Button Home { get; set; } = null!;
    public Button SoundToggle { get; set; } = null!;
    public Button VibrationToggle { get; set; } = null!;
    public Button BeepToggle { get; set; } = null!;
}
