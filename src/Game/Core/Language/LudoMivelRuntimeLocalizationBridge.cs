namespace LudoMivel.Game;

/// <summary>
/// Shows every text in French while that is the language. Screens go on writing and reading English, so a text that is
/// written in every frame never flickers, and English is back at once.
/// </summary>
public sealed class LudoMivelRuntimeLocalizationBridge : Component
{
    const string ObjectName = "LudoMivelRuntimeLocalization";

    LudoWyvornLocalizationManager? manager;

    public static string CurrentLanguageCode => LudoWyvornLocalizationRuntime.ResolveLanguageCode();

    public static void Bootstrap()
    {
        if (Find.First<LudoMivelRuntimeLocalizationBridge>() != null) return;
        (Find.Active(ObjectName) ?? new Node(ObjectName)).Add<LudoMivelRuntimeLocalizationBridge>();
    }

    protected override void OnWake()
    {
        Node.KeepAcrossLoads();
        App.Wording.TellsOfWait = WaitingWords.Match;
    }

    protected override void OnEnable()
    {
        LudoWyvornLocalizationManager.EnsureExists();
        manager = LudoWyvornLocalizationManager.Instance;
        manager?.onLanguageChanged += OnLanguageChanged;
        OnLanguageChanged(CurrentLanguageCode);
    }

    protected override void OnDisable() => manager?.onLanguageChanged -= OnLanguageChanged;

    static void OnLanguageChanged(string code) =>
        App.Wording.Translate = code == "fr" ? LudoMivelFrenchText.TranslateText : null;
}
