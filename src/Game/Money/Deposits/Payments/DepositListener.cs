namespace LudoMivel.Game;

/// <summary>Who hears of one deposit.</summary>
sealed record DepositListener(Action<string>? Confirmed, Action<string>? Failed, Action<DepositProgress>? Progress)
{
    public void Tell(string text, DepositProgress.Stages stage = DepositProgress.Stages.Waiting) =>
        Progress?.Invoke(new(stage, text));

    public void Fail(string error) => Failed?.Invoke(error);

    /// <summary>Nobody follows it any more, and it may have been paid.</summary>
    public void GiveUp(string error)
    {
        Tell("", DepositProgress.Stages.Unsettled);
        Fail(error);
    }

    /// <summary>A limit or a break has a notice of its own.</summary>
    public void InvokeDepositError(string body, string error)
    {
        if (LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse(body, error))
            Tell("", DepositProgress.Stages.Restricted);
        else Fail(error);
    }
}
