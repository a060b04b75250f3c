namespace LudoMivel.Game;

/// <summary>What a text is for, which decides its size and weight.</summary>
public enum AppTextRole
{
    PageTitle, SectionTitle, CardTitle, Body, Caption, Button, Field, Navigation, Fee, Value, CompactButton,
}
