namespace LudoMivel.Game;

/// <summary>The backend's word on a player's academy.</summary>
public sealed record LudoMivelPracticeAcademyApiResponse(
    bool success, string? message, LudoMivelPracticeAcademyPractice? practice, LudoMivelPracticeAcademyUi? ui);
