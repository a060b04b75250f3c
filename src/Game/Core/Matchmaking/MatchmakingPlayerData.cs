namespace LudoMivel.Game;

/// <summary>
/// One seat of a match. Endpoints name the same fact in many ways; readers pick the first that is there.
/// </summary>
public sealed class MatchmakingPlayerData
{
    public string player_id = "", user_id = "";

    public string display_name = "", name = "", player_name = "", username = "";

    public string real_country_code = "", country_code = "", countryCode = "", country = "", country_name = "",
        countryName = "", user_country_code = "", player_country_code = "";

    public string avatar_id = "", avatarId = "", avatar_key = "", avatarKey = "", avatar_value = "", avatarValue = "",
        avatar_url = "", avatarUrl = "", avatar_path = "", avatarPath = "", avatar = "",
        photo_url = "", photoUrl = "", photoURL = "", photo_path = "", photoPath = "",
        profile_photo_url = "", profilePhotoUrl = "", profilePhotoURL = "", profile_photo_path = "",
        profilePhotoPath = "", profile_photo = "", profilePhoto = "",
        profile_image_url = "", profileImageUrl = "", profileImageURL = "", profile_image = "", profileImage = "",
        profile_avatar = "", profileAvatar = "", user_avatar_url = "", userAvatarUrl = "", player_avatar_url = "",
        playerAvatarUrl = "", image_url = "", imageUrl = "", imageURL = "", picture = "", picture_url = "",
        pictureUrl = "", pictureURL = "";

    /// <summary>1 to 4. Outside the paid modes some endpoints count from 0.</summary>
    public int seat_no;

    /// <summary>The seat once more, counted from 0 where it is sent at all.</summary>
    public int seat_hint;

    public string join_status = "";
    public bool is_local, is_ready;
    public int turns_taken, moves_made, skips_used, score, final_score;
    public bool has_moved;
    public string status = "";
}
