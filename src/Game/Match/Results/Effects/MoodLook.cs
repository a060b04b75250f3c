using static LudoMivel.Game.LudoMivelAAAResultPresentationMood;

namespace LudoMivel.Game;

/// <summary>What a mood puts on the panel's stage, and how that comes in and goes on moving.</summary>
sealed record MoodLook(string Glyph, float Shine, float Shade, bool ShowsFlag, MoodLeg Idle, params MoodLeg[] Entrance)
{
    static readonly Dictionary<LudoMivelAAAResultPresentationMood, MoodLook> Looks = new()
    {
        [Victory] = new("★", 0.17f, 0, false, new(new(1, -1.6f), new(1.055f, 1.6f, 8), 0.72f),
            new(new(0.58f, -8, -10), new(1.3f, 3, 5), 0.2f), new(new(1.3f, 3, 5), new(0.93f, -2, -2), 0.15f),
            new(new(0.93f, -2, -2), new(1.08f, 1.2f, 1.5f), 0.11f), new(new(1.08f, 1.2f, 1.5f), new(1), 0.12f)),
        [RunnerUp] = new("Ⅱ", 0.1f, 0, false, new(new(1, -1.5f), new(1.045f, 1.5f), 0.82f), Pop(1.1f)),
        [Defeat] = new("×", 0, 0.26f, false, new(new(1), new(0.965f, -1.25f), 1), Pop(1.1f)),
        [Draw] = new("=", 0, 0, false, new(new(1, -3), new(1.035f, 3), 0.85f), Pop(1.1f)),
        [Refund] = new("↺", 0, 0, false, new(new(1, -4), new(1.055f, 4), 0.78f), Pop(1.1f)),
        [Processing] = new("…", 0, 0, false, new(new(0.92f), new(1.05f), 0.7f, Springs: true)),
        [TournamentSubmitted] = new("", 0.1f, 0, true, new(new(1, -2), new(1.035f, 2), 0.95f), Pop(1.1f)),
        [TournamentRankUp] = new("↑", 0.1f, 0, false, new(new(1, -1), new(1.09f, 1), 0.55f), Pop(1.24f)),
        [TournamentEnded] = new("", 0, 0, true, new(new(1, -2), new(1.035f, 2), 0.95f), Pop(1.1f)),
    };

    public IReadOnlyList<MoodLeg> Legs { get; } = [.. Entrance, Idle, Idle.Back];

    public int LoopsFrom => Entrance.Length;

    public static MoodLook Of(LudoMivelAAAResultPresentationMood mood) => Looks[mood];

    static MoodLeg[] Pop(float over) =>
        [new(new(0.72f), new(over), 0.22f, Springs: true), new(new(over), new(1), 0.18f, Springs: true)];
}
