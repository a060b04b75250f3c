namespace LudoMivel.Game;

/// <summary>What the sheet tells of the contest whose run it prepares.</summary>
public sealed record SoloRunTerms(string Title, string Entry, string Pool, string Length)
{
    public static SoloRunTerms? Of(LudoMivelAAAMatchFlowPrototypeCopy.FlowMode mode)
    {
        foreach (var starter in Find.Each<ISoloRunStarter>())
            if (starter.TermsOf(mode) is { } terms) return terms;
        return null;
    }
}
