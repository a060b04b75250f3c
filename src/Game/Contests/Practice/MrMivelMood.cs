namespace LudoMivel.Game;

/// <summary>
/// MrMivel's face follows the match: he ponders his turns, enjoys a capture and minds losing a token.
/// </summary>
[Needs(typeof(Picture))]
public sealed class MrMivelMood : Component
{
    const float ReactionSeconds = 2.5f;

    readonly Sprite? calm = Art.Sprite("Brand/mivel");
    readonly Sprite? thinking = Art.Sprite("Brand/mivelThinking");
    readonly Sprite? happy = Art.Sprite("Brand/mivelHappy");
    readonly Sprite? sad = Art.Sprite("Brand/mivelSad");

    Picture face = null!;
    Sprite? reaction;
    double reactionEnd;
    int humanScore, botScore;

    public MrMivelPracticeController Match { get; set; } = null!;

    protected override void OnWake() => face = Get<Picture>()!;

    protected override void OnLateUpdate()
    {
        if (Match.Game is not { } game) return;
        var human = MrMivelDecisionEngineV3.Total(game.HumanScores);
        var bot = MrMivelDecisionEngineV3.Total(game.BotScores);
        if (human < humanScore) React(happy);
        if (bot < botScore) React(sad);
        (humanScore, botScore) = (human, bot);
        face.Sprite = game switch
        {
            { Ended: true } => game.Winner switch { 0 => sad, 1 => happy, _ => calm },
            _ when App.Clock.Time < reactionEnd => reaction,
            { Turn: 1 } => thinking,
            _ => calm,
        };
    }

    // Only a capture lowers a score.
    void React(Sprite? with)
    {
        reaction = with;
        reactionEnd = App.Clock.Time + ReactionSeconds;
    }
}
