namespace LudoMivel.Game.Tests;

/// <summary>One whole app under the monkey's hand: what can be done to it, and the diary of what was.</summary>
sealed class Walk : IDisposable
{
    const double LongestFrame = 0.25;

    readonly List<string> diary = [];
    readonly Random dice;
    readonly ErrorWatch errors;

    /// <param name="whole">Open already.</param>
    public Walk(WholeApp whole, int seed)
    {
        (Whole, Line, dice) = (whole, new(whole), new(seed));
        errors = new(Whole, Line);
        TakeOver();
    }

    public WholeApp Whole { get; }

    public BadLine Line { get; }

    public int Steps => diary.Count;

    /// <summary>The last step closed the app, which was then started again.</summary>
    public bool HasLeft { get; private set; }

    /// <summary>The paths of the controls that were tapped, until somebody clears it.</summary>
    public List<string> Taps { get; } = [];

    /// <summary>After every step.</summary>
    public event Action? Stepped;

    public void Open()
    {
        Whole.Open();
        TakeOver();
    }

    public void Do(string what, Action step)
    {
        diary.Add($"{Steps + 1,5} {App.Clock.UtcNow:HH:mm:ss.f} {Whole.Scene}: {what}");
        step();
        HasLeft = App.Frame.WantsToQuit;
        if (HasLeft) Open();
        errors.Check();
        Stepped?.Invoke();
    }

    public void Tap(Target target)
    {
        Taps.Add(target.Path);
        Do($"tap {target.Path}", () => Hand.TapAt(target.Point));
    }

    public void Write(string text) => Do($"write \"{(text.Length > 40 ? text[..39] + "…" : text)}\"", () =>
    {
        Hand.Press(Key.A, KeyModifiers.Command);
        Hand.Press(Key.Backspace);
        if (App.Input.TextArea is not null) Hand.Type(text);
    });

    public void Back() => Do("Back", Hand.Back);

    public void Wait(double seconds) => Do($"wait {seconds} s", () => Pass(seconds));

    /// <summary>In frames that grow longer: most of what a tap sets off is counted in frames, not in seconds.</summary>
    public void Pass(double seconds)
    {
        for (var frame = 0.04; seconds > 0.001; seconds -= frame, frame = Math.Min(frame * 1.5, LongestFrame))
        {
            App.Clock.Advance(frame = Math.Min(frame, seconds));
            App.Frame.Step();
        }
        errors.Check();
    }

    /// <summary>False when it has not come true in so many seconds.</summary>
    public bool PassUntil(Func<bool> isSo, double seconds)
    {
        for (; !isSo(); seconds--, Pass(1))
            if (seconds <= 0) return false;
        return true;
    }

    public string Story(int steps) => string.Join('\n', diary.TakeLast(steps));

    public void Dispose() => errors.Dispose();

    void TakeOver()
    {
        Line.Connect();
        new Node("LoadedDice").Add<LoadedDice>(loaded => loaded.Random = dice).Node.KeepAcrossLoads();
    }

    /// <summary>The same throws in every run of a seed.</summary>
    sealed class LoadedDice : Component
    {
        public Random Random = null!;

        protected override void OnUpdate()
        {
            LudoMatchState.Instance?.Die = () => Random.Next(1, 7);
            LudoMatchState.Instance?.Scatter = Random;
            Find.First<MrMivelPracticeController>()?.Random = Random;
        }
    }
}
