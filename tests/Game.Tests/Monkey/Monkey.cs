/*
 * Plays one weighted random move at a time on the walk, which MonkeyRun asks for in a loop with
 * its checks in between. Choices come from the one Random handed in, or from a Random seeded by
 * it, so a seed can repeat its steps. The number and order of draws are therefore part of the
 * behaviour: a new table entry or an extra draw changes what a seed does. Most moves draw their
 * values first and then hand the walk a description with the action, so that the text names what
 * is really done.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>A player without a plan, on a bad line, in a window that will not keep its size.</summary>
sealed class Monkey(Walk walk, Random random)
{
    /// <summary>
    /// Weights are relative and add up to 994: a control is tapped in about six steps of ten, and a
    /// mend is drawn about every 22 steps, three times as often as a spoiling.
    /// </summary>
    static readonly (int Weight, Action<Monkey> Do)[] Moves =
    [
        (600, monkey => monkey.TapAControl()),
        (30, monkey => monkey.TapTwoAtOnce()),
        (50, monkey => monkey.TapAnywhere()),
        (110, monkey => monkey.Drag()),
        (50, monkey => monkey.PressBack()),
        (15, monkey => monkey.PressAKey()),
        (40, monkey => monkey.Idle()),
        (15, monkey => monkey.SpoilTheLine()),
        (45, monkey => monkey.MendTheLine()),
        (15, monkey => monkey.Resize()),
        (7, monkey => monkey.LookAway()),
        (10, monkey => monkey.FollowALink()),
        (4, monkey => monkey.Restart()),
        (2, monkey => monkey.Sleep()),
        (1, monkey => monkey.LoseTheSession()),
    ];

    static readonly HttpFault[] Faults =
        [HttpFault.ServerError, HttpFault.Silence, HttpFault.NoConnection, HttpFault.LostReply, HttpFault.HalfReply];

    static readonly string[] Links =
    [
        "home", "classic", "elite", "local-cup", "global-combat", "wallet", "profile", "deposit", "mivelpay", "support",
        "responsible-play", "legal", "deposit?offer_id=-1&min_deposit=x", "auth?token=forged", "nowhere",
    ];

    /// <summary>
    /// Matched as a part of the node's name, case and all, and before the exits are asked:
    /// "ConfirmQuit" counts as leading on.
    /// </summary>
    static readonly string[] Onwards =
        ["Confirm", "Continue", "Submit", "Send", "Save", "Review", "Buy", "Claim", "Action", "Start", "Dice", "Token"];

    /// <summary>
    /// Repeats in these tables raise the odds: Enter comes up twice in six.
    /// </summary>
    static readonly Key[] Keys = [Key.Enter, Key.Enter, Key.Tab, Key.Backspace, Key.Left, Key.Delete];
    static readonly Vector2[] Ways = [new(0, 1), new(0, 1), new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];
    static readonly double[] Pauses = [0, 0.1, 0.3, 0.3, 0.5, 0.5, 1];
    static readonly int[] Heights = [608, 1080, 1620, 1920, 1920, 2160, 2160, 2400, 2400, 3600];

    /// <summary>
    /// Kept by path for the monkey's whole life, so restarts do not make a control untried again.
    /// </summary>
    readonly Dictionary<string, int> tapped = [];

    public void Step()
    {
        random.Pick(Moves, move => move.Weight).Do(this);
        walk.Pass(random.Pick(Pauses));
    }

    void TapAControl()
    {
        if (Target.All() is not [_, ..] targets)
        {
            Idle();
            return;
        }
        // An untried "Confirm" weighs 2, a plain control 1, an exit 0.15. After three taps these
        // are 0.5, 1/16 and about 0.009.
        var target = random.Pick(targets, Appeal);
        tapped[target.Path] = tapped.GetValueOrDefault(target.Path) + 1;
        walk.Tap(target);
        if (App.Input.TextArea is not null) walk.Write(Typing.For(target.Node, random));
    }

    /// <summary>What is untried or leads on draws it most, a way out least: so it comes deep into the app.</summary>
    double Appeal(Target target) =>
        Onwards.Any(target.Node.Name.Contains)
            ? 2.0 / (1 + tapped.GetValueOrDefault(target.Path))
            : Math.Pow(1 + tapped.GetValueOrDefault(target.Path), -2) * (WayOut.IsExit(target) ? 0.15 : 1);

    /// <summary>The second tap, as often as not on the same thing, comes before the screen has answered.</summary>
    void TapTwoAtOnce()
    {
        if (Target.All() is not [_, ..] targets) return;
        var first = random.Pick(targets);
        // Both points are settled before the first tap, so the second lands at its old place even
        // if the screen has changed.
        var second = random.Next(2) == 0 ? first : random.Pick(targets);
        walk.Do($"tap {first.Path} and at once {second.Path}", () =>
        {
            Hand.TapAt(first.Point);
            Hand.TapAt(second.Point);
        });
    }

    void TapAnywhere()
    {
        var point = Anywhere();
        // The hit is read for the description before the tap can change what lies there.
        walk.Do($"tap at {point:0} on {HitTest.At(point)?.Node.FullPath}", () => Hand.TapAt(point));
    }

    void Drag()
    {
        var (from, far) = (Anywhere(), random.Next(100, 1200));
        var by = far * random.Pick(Ways);
        walk.Do($"drag from {from:0} by {by:0}", () => Hand.DragFrom(from, by, 0.07, flick: true));
    }

    void PressBack() => walk.Back();

    void PressAKey()
    {
        var key = random.Pick(Keys);
        walk.Do($"press {key}", () => Hand.Press(key));
    }

    void Idle() => walk.Wait(random.Pick([2, 2, 2, 2, 5, 5, 5, 15, 40, 100]));

    void SpoilTheLine()
    {
        // Requests draw from their own dice, so their number does not shift the monkey's later
        // choices.
        var (fault, dice) = (random.Pick(Faults), new Random(random.Next()));
        var line = walk.Line;
        // Each Spoil replaces the fault rule before it. Cutting the rooms alone leaves IsSpoilt as
        // it was, so on a sound line a later mend turns into a tap.
        var (name, spoil) = random.Pick<(string, Action)>(
        [
            ($"{fault} for all requests", () => line.Spoil(_ => fault)),
            ($"{fault} for every third request", () => line.Spoil(_ => dice.Next(3) == 0 ? fault : HttpFault.None)),
            ("any fault for any request", () => line.Spoil(_ => dice.Next(2) == 0 ? dice.Pick(Faults) : default)),
            ("no network", line.Unplug),
            ("the room's connection breaks", line.CutRooms),
        ]);
        walk.Do($"line: {name}", spoil);
    }

    void MendTheLine()
    {
        if (walk.Line.IsSpoilt) walk.Do("line: mended", walk.Line.Mend);
        else TapAControl();
    }

    void Resize()
    {
        var (size, notch) = (new Vector2(1080, random.Pick(Heights)), random.Pick([0, 0, 90]));
        // The safe area must follow the size: 2400 high with a notch of 90 leaves 2310.
        walk.Do($"resize to {size:0} with a notch of {notch}", () =>
            (App.Screen.Size, App.Screen.SafeArea) = (size, new Rect(0, 0, size.X, size.Y - notch)));
    }

    void LookAway()
    {
        var seconds = random.Pick([1, 5, 30]);
        PutAway($"put the app away for {seconds} s", () => walk.Pass(seconds));
    }

    void Sleep()
    {
        var hours = random.Pick([1, 2, 25]);
        PutAway($"sleep for {hours} h", () => walk.Whole.Skip(TimeSpan.FromHours(hours)));
    }

    void PutAway(string what, Action meanwhile) => walk.Do(what, () =>
    {
        // Focus goes before the pause and returns after it, so the time between is spent both
        // paused and unfocused.
        App.Frame.TellFocus(false);
        App.Frame.TellPause(true);
        meanwhile();
        App.Frame.TellPause(false);
        App.Frame.TellFocus(true);
    });

    void FollowALink()
    {
        var link = $"ludomivel://{random.Pick(Links)}";
        walk.Do($"follow {link}", () => App.Device.Links.Follow(link));
    }

    void LoseTheSession()
    {
        // Without a signed-in user there is no session to end, and the step only passes its pause.
        if (LudoMivelSession.UserId > 0)
            walk.Do("the operator ends the session", () => walk.Whole.Get<Sessions>().EndAll(walk.Whole.Player));
    }

    void Restart() => walk.Do("kill the app and start it", walk.Open);

    /// <summary>
    /// Reads the size at each call, so points follow a resize. NextSingle stays below 1: a draw of
    /// 0.5 on a width of 1080 gives 540.
    /// </summary>
    Vector2 Anywhere() => App.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());
}
