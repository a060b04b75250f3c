namespace LudoMivel.Game;

/// <summary>Gives the profile's pills their usual word where nothing has filled them.</summary>
public sealed class LudoMivelProfileVerificationFallbackV2_1 : Component
{
    static readonly (string Name, string[] Path, string Word)[] Pills =
    [
        ("ProfileV3EmailValue", ["Label"], "VERIFIED"), ("ProfileV3PhoneAction", ["Label"], "ADD"),
        ("ProfileV3KycAction", ["Label"], "VERIFY"), ("ProfileCountryRow", ["Value", "Label"], "LOCKED"),
        ("ProfileV3DeviceValue", ["Label"], "AUTHORIZED"), ("ProfileV3VerifiedLabel", [], "PLAYER"),
    ];

    protected override void OnEnable() => Run(FillThrice());

    IEnumerator FillThrice()
    {
        Fill();
        yield return null;
        Fill();
        yield return Wait.RealSeconds(0.25f);
        Fill();
    }

    void Fill()
    {
        foreach (var (name, path, word) in Pills)
            if (Node.TextAt(name, path) is { } text && text.Text.Trim() is "" or "-" or "—" or "VERIFIED PLAYER")
                text.Text = word;
    }
}
