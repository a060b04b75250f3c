namespace LudoMivel.Game.Tests;

/// <summary>On a sound line, Back and what can be tapped always lead home, to the sign-in or out of the app.</summary>
static class WayOut
{
    const int MostSteps = 40;

    /// <summary>What a player who wants to leave would try, the likeliest first.</summary>
    static readonly string[] Exits = ["ConfirmQuit", "Quit", "Home", "Leave", "Cancel", "Close", "Back", "Done"];

    /// <summary>Back leads from each of them to the one before, and out of the app.</summary>
    static readonly string[] Doors = [SceneNames.Country, SceneNames.Language, SceneNames.Login];

    /// <summary>The front page, with nothing over it.</summary>
    public static bool IsHome => App.Scenes.Active?.Name == SceneNames.Home && InputRouter.Current is not null
        && Find.First<HomeReferenceView>() is { Menu: { IsInteractable: true, Node.IsShown: true } menu }
        && Target.On(menu.Node) is not null;

    static bool IsAtTheDoor => Doors.Contains(App.Scenes.Active?.Name) && App.Frame.HasFocus && Target.All() is not [];

    public static bool IsExit(Target target) => Rank(target) < Exits.Length;

    public static void Take(Walk walk)
    {
        walk.Line.Mend();
        Dictionary<string, int> visits = [];
        for (var step = 0; !Arrived(walk); step++)
        {
            var targets = Target.All();
            if (step == MostSteps)
                throw new Finding($"No way out, with {string.Join(", ", targets.Select(each => each.Node.Name))}");
            var screen = string.Join(' ', targets.Select(each => each.Path));
            var visit = visits[screen] = visits.GetValueOrDefault(screen, -1) + 1;
            if (visit % (targets.Count + 1) is > 0 and var tried) walk.Tap(targets.OrderBy(Rank).ElementAt(tried - 1));
            else walk.Back();
            if (walk.HasLeft) return;
            walk.Pass(0.5 + step / 8);
        }
    }

    /// <summary>And stays there: home may still hand on to a match that it resumes, or bring up a notice.</summary>
    static bool Arrived(Walk walk)
    {
        if (!IsHome && !IsAtTheDoor) return false;
        walk.Pass(2);
        return IsHome || IsAtTheDoor;
    }

    static int Rank(Target target) =>
        Array.FindIndex(Exits, target.Node.Name.Contains) is >= 0 and var rank ? rank : Exits.Length;
}
