namespace LudoMivel.Game;

public sealed partial class Popup
{
    /// <summary>What the end of a match brought, as the result panel takes it.</summary>
    public sealed class ResultData
    {
        public string title = "", subtitle = "", prizeLabel = "", prizeValue = "";
        public string roomCode = "", mode = "", duration = "";

        /// <summary>Best first.</summary>
        public List<ResultRowData> rankingRows = [];

        public bool isRefund, isFree;

        /// <summary>Won because everybody else was out.</summary>
        public bool isAlone;

        /// <summary>False once the entry that was played is forgotten: there is nothing to offer again.</summary>
        public bool canReplay = true;

        public string refundReason = "";
        public int localRank, localScore;
    }
}
