namespace LudoMivel.Game;

/// <summary>A contest's own run record and its own way to the backend.</summary>
interface IQuitContest
{
    string Mode { get; }

    /// <summary>The run in the record; 0 for none.</summary>
    int RunId { get; }

    bool IsSubmitted { get; }
    SoloResumeMarker Marker { get; }

    /// <summary>The run in the record.</summary>
    QuitContext BuildContext();

    /// <summary>Answers once, in about the given seconds at the latest.</summary>
    IEnumerator Send(Quit quit, float timeout, Action<QuitAnswer> answered);

    /// <summary>Marks the run in the record as submitted.</summary>
    void MarkSettled(Quit quit, int score);

    /// <summary>Forgets how the run was launched, and its record unless that is kept.</summary>
    void ForgetRun(bool keepRecord);
}
