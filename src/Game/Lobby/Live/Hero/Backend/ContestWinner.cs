/*
 * Plain data without logic, in which the winner's picture may come under any of several spellings
 * of its key.
 */
namespace LudoMivel.Game;

/// <summary>The first place of a settled event.</summary>
public sealed record ContestWinner
{
    public bool available;
    public int score;
    public string? player_name, country_code, score_label, reward_amount, reward_label;
    public string? avatar_url, avatarUrl, profile_photo_url, profilePhotoUrl, photo_url, photoUrl, picture, image_url,
        imageUrl, avatar;
}
