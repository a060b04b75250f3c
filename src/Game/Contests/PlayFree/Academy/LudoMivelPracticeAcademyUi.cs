namespace LudoMivel.Game;

/// <summary>The backend's texts for a Play Free button.</summary>
public sealed record LudoMivelPracticeAcademyUi(bool show_button, string? button_title, string? button_subtitle,
    string? reward_text, string? progress_text, string? games_completed_text);
