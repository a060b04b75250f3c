namespace LudoMivel.Game;

/// <summary>Closes Play Free, then opens Classic or the deposit. It sits on home, which outlasts the scene.</summary>
[Single]
public sealed class LudoMivelPracticeGraduationTransitionRelay : Component
{
    const int MostFrames = 180;

    public void Begin(LudoMivelAAAHomeController home, bool openDeposit)
    {
        StopAllRoutines();
        Run(Transition(home, openDeposit));
    }

    IEnumerator Transition(LudoMivelAAAHomeController home, bool openDeposit)
    {
        home.Navigator.ClosePractice();
        for (var frame = 0; frame < MostFrames && home.Navigator.PracticeOwnsBack; frame++) yield return null;
        yield return null;
        if (openDeposit) home.OpenDeposit();
        else home.OpenClassic();
        Destroy();
    }
}
