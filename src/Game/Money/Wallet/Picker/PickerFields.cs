namespace LudoMivel.Game;

/// <summary>The parts of a field whose options the wallet's picker shows.</summary>
static class PickerFields
{
    extension(Node node)
    {
        public void Icon(WalletIcon.Kind kind, Color color) =>
            node.Add<WalletIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, color, false));

        /// <summary>A drop-down without caption and arrow, which opens the wallet's picker.</summary>
        public DropDown BareDropDown()
        {
            var dropdown = node.MakeDropDown();
            node.Child("Label")!.DestroyNow();
            node.Child("Arrow")!.DestroyNow();
            node.Add<LudoMivelAAAWalletDropdownRuntimeFix>();
            return dropdown;
        }
    }
}
