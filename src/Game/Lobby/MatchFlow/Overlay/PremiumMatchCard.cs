/*
 * Builds a five-step matchmaking card from code and keeps its progress bar pulsing. Build must run
 * once before Show, because it creates the labels, the step rows and the bar that Show writes to.
 * Show takes its texts and stage from a MatchmakingWords, then stores progress and shownAt.
 * OnUpdate reads these two to swell the bar until the next Show.
 */
namespace LudoMivel.Game;

/// <summary>The matchmaking card that is built in code, for a lobby without an authored one.</summary>
sealed class PremiumMatchCard : Component
{
    const float Scale = 2.4378109f, PulseSeconds = 0.85f, Swell = 0.035f;
    /// <summary>
    /// Must equal the length of MatchmakingWords.Steps, since Show reads one text for each built
    /// row. It also divides the progress bar.
    /// </summary>
    const int Steps = 5;

    static readonly Color
        Gold = Color.Hex("#FFD100"), Gold2 = Color.Hex("#FFB800"), Text = Color.Hex("#FFF8DF"),
        Muted = Color.Hex("#BDB6A5"), Green = Color.Hex("#37F283"), Dark = Color.Hex("#0F0B08"),
        Card = Color.Hex("#18110B"), Glow = new(1, 0.82f, 0);

    /// <summary>
    /// Filled by Build in the order of the steps, so a row's index is its stage.
    /// </summary>
    readonly List<(Picture Dot, Label Label)> steps = [];
    Label pill = null!, title = null!, subtitle = null!, status = null!, left = null!, right = null!, countdown = null!;
    Picture progressFill = null!;
    float progress;
    double shownAt;

    /// <summary>
    /// Call it once for a card: a second call would add a second set of parts and append five more
    /// rows to the list, for which Show has no texts.
    /// </summary>
    public void Build()
    {
        Node.Centred("GoldGlow", 780 * Scale, 780 * Scale, up: 40 * Scale).Tint(Glow.WithAlpha(0.12f)).Sprite =
            LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        var card = Node.Between("PremiumMatchCard", 0.055f, 0.17f, 0.945f, 0.84f);
        card.Column(10 * Scale, Alignment.Top).Padded(44).Tint(Card, corner: 30);
        card.Add<Outline>().Color = Glow.WithAlpha(0.3f);
        Part(card, "TopLine", 38).Row(10 * Scale, Alignment.Left).With(line =>
        {
            pill = Pill(line, "ModePill", 156, 34, Glow.WithAlpha(0.14f), "ModePillText", "MATCH FLOW", 10, Gold);
            line.Item("Spacer").Share(width: 1);
            Pill(line, "LivePill", 104, 34, new(0.22f, 0.95f, 0.51f, 0.13f), "LivePillText", "SECURE", 9.5f, Green);
        });
        Part(card, "TitleBlock", 108).Column(5 * Scale, Alignment.Top).With(block =>
        {
            title = Line(block.Item("Title"), "Finding Match", 28, Font.Bold, Text);
            subtitle = Line(block.Item("Subtitle"), "Searching for players...", 12, Font.Regular, Muted);
            status = Line(block.Item("Status"), "Joining queue...", 13, Font.Bold, Gold);
        });
        Part(card, "PlayersRow", 130).Row(9 * Scale).With(row =>
        {
            left = Player(row.Item("YouCard"), Glow.WithAlpha(0.12f), "YOU", "Ready");
            Pill(row, "VsBadge", 54, 54, Gold, "Label", "VS", 14, Dark);
            right = Player(row.Item("OpponentCard"), Color.White.WithAlpha(0.075f), "OPPONENT", "Searching");
            // Keeps the row from stretching its children, so the "VS" badge stays 54 high in a row
            // of 130.
            row.Get<RowGroup>()!.ExpandHeight = false;
        });
        var list = Part(card, "StepsList", 190).Column(6 * Scale);
        for (var number = 1; number <= Steps; number++)
        {
            var row = Part(list, $"Step{number}", 30).Row(8 * Scale, Alignment.Left);
            row.Get<RowGroup>()!.ExpandHeight = false;
            steps.Add((Part(row, "Dot", 18).Wide(18 * Scale).Tint(Muted, corner: 22),
                Line(row.Item("Label"), "Step", 11.5f, Font.Bold, Muted, TextAlign.Left)));
        }
        // The width of 0.12 holds only until the first Show, after which OnUpdate sets the right
        // anchor.
        progressFill = Part(card, "ProgressTrack", 11).Tint(Color.White.WithAlpha(0.1f)).Node
            .Between("ProgressFill", 0, 0, 0.12f, 1).Tint(Gold2);
        // The row has a height of its own even while its text is empty, so a countdown that
        // appears does not push the note below it.
        countdown = Line(Part(card, "CountdownText", 46), "", 30, Font.Bold, Green);
        Line(Part(card, "BottomNote", 34), "Do not close the app while the match is starting.", 10.5f, Font.Regular,
            Muted);
    }

    /// <summary>
    /// Can be called again at any time after Build; each call rewrites the texts and restarts the
    /// pulse.
    /// </summary>
    public void Show(MatchmakingWords words)
    {
        pill.Text = words.IsArena ? "ARENA MATCH FLOW" : "DUEL MATCH FLOW";
        (title.Text, subtitle.Text, status.Text) = (words.Title, words.Subtitle, words.GivenStatus.Or("Preparing..."));
        (left.Text, right.Text) = (words.IsArena ? "You + 3 players" : "You", words.Opponent);
        countdown.Text = words.Countdown;
        foreach (var (index, (dot, label)) in steps.Index())
        {
            label.Text = words.Steps[index];
            // Done steps are green, the current one gold, later ones muted. At Found (2), rows 0
            // and 1 are green, row 2 is gold, and rows 3 and 4 are muted with a faint dot.
            label.Color = index < words.Stage ? Green : index == words.Stage ? Gold : Muted;
            dot.Color = index <= words.Stage ? label.Color : Color.White.WithAlpha(0.16f);
        }
        progressFill.Color = words.Stage < MatchmakingWords.Starting ? Gold2 : Green;
        (progress, shownAt) = ((words.Stage + 1f) / Steps, App.Clock.RealTime);
        // Moves the bar at once instead of in the next update. It needs the progress and time set
        // just above.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        // Runs from 0 to 1 every 0.85 seconds. The times are subtracted as doubles before the
        // cast, so a long running time costs no precision.
        var cycle = (float)(App.Clock.RealTime - shownAt) % PulseSeconds / PulseSeconds;
        // Half a sine wave starts and ends at zero, so the bar does not jump between pulses. At
        // Found it rests at 0.6 and reaches 0.635 after 0.425 seconds. At Starting it is full
        // already, and the cap holds it still.
        progressFill.Box.AnchorMax = new(Math.Min(1, progress + Swell * MathF.Sin(MathF.PI * cycle)), 1);
    }

    static Node Part(Node parent, string name, float height) => parent.Item(name).High(height * Scale);

    /// <summary>
    /// Returns the label inside the pill, not its coloured box, so a caller can change the text
    /// later.
    /// </summary>
    static Label Pill(Node parent, string name, float width, float height, Color fill, string textName, string text,
        float size, Color ink) => Line(
        Part(parent, name, height).Wide(width * Scale).Tint(fill, corner: 30).Node.Filled(textName), text, size,
        Font.Bold, ink);

    /// <summary>
    /// Returns only the lower line, which Show rewrites; the upper one keeps its text for good.
    /// </summary>
    static Label Player(Node card, Color fill, string main, string sub)
    {
        card.Share(width: 1).High(130 * Scale).Column(4 * Scale, Alignment.Center).Padded(10).Tint(fill, corner: 30);
        Line(card.Item("Main"), main, 15, Font.Bold, Text);
        return Line(card.Item("Sub"), sub, 10, Font.Regular, Muted);
    }

    static Label Line(Node node, string text, float size, Font font, Color ink, TextAlign align = TextAlign.Center) =>
        node.Say(text, size * Scale, font, ink, align);
}
