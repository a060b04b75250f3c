/*
 * Carries one player's place, name, country, score, amount and picture, with texts that start
 * empty rather than null.
 */
namespace LudoMivel.Game;

public partial class Popup
{
    /// <summary>One player in the standings.</summary>
    public sealed class ResultRowData
    {
        public int rank;
        public string playerName = "", countryCode = "", countryName = "";
        public int score;
        public string amountText = "";
        public Sprite? avatar;
        public string avatarUrl = "", avatarId = "";
    }
}
