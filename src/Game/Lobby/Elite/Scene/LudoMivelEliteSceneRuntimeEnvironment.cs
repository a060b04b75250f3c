/*
 * Prepares the Elite scene for running beside another scene or by itself. OnWake decides which
 * case holds, switches the scene's own input accordingly and fills in the country labels; OnStart
 * then runs ShowAlone only in the second case. The standalone flag links the two, so it must be
 * set in OnWake.
 */
namespace LudoMivel.Game;

/// <summary>Names the player's country, and gives "EliteScene" input and a way home when it is alone.</summary>
[Single, Order(-9500)]
public sealed class LudoMivelEliteSceneRuntimeEnvironment : Component
{
    static readonly string[] CountryKeys = ["ludomivel.selectedCountry.code", "selected_country_code", "country_code"];

    public Node? StandaloneEventSystem, EliteRoot;
    public Canvas? EliteCanvas;
    public Button? StandaloneBackButton;

    /// <summary>One in each hero.</summary>
    public List<Label> CountryTexts = [];

    bool standalone;

    public static void ReturnToHome()
    {
        if (App.Scenes.CanLoad(SceneNames.Home)) App.Scenes.Load(SceneNames.Home);
    }

    protected override void OnWake()
    {
        standalone = App.Scenes.All.Count() < 2;
        // The scene's own input node is left out of the search, or it would count as another
        // router and switch itself off.
        StandaloneEventSystem?.Active =
            standalone && !Find.All<InputRouter>().Exists(other => other.Node != StandaloneEventSystem);
        // Stored settings win in the order of CountryKeys, and the session's code comes last. A
        // stored "intl" is raised to "INTL" and shows as "Worldwide".
        var stored = CountryKeys.Select(key => App.Settings.GetText(key)).Append(LudoMivelSession.CountryCode);
        var country = NameOf(Words.FirstNonEmpty([.. stored]).ToUpperInvariant());
        foreach (var label in CountryTexts) label.Text = country;
    }

    protected override void OnStart()
    {
        if (standalone) Run(ShowAlone());
    }

    protected override void OnDestroy() => StandaloneBackButton?.Clicked.Remove(ReturnToHome);

    static string NameOf(string code) => code switch
    {
        "INTL" => "Worldwide",
        "GM" => "The Gambia",
        _ => LudoMivelRealCountryPrefs.GetEnglishCountryName(code).Or("The Gambia"),
    };

    // After the scene's controller, which clears the back button's listeners.
    IEnumerator ShowAlone()
    {
        yield return Frames.Pass(2);
        EliteCanvas?.Enabled = true;
        EliteRoot?.Active = true;
        EliteRoot?.Get<FadeGroup>()?.SetShown(true);
        StandaloneBackButton?.Clicked.Add(ReturnToHome);
    }
}
