namespace LudoMivel.Gallery;

/// <summary>For a scene whose binders speak to the operator, with no home under it to lend them a line.</summary>
static class OnlineStage
{
    public static Node Canvas(string name)
    {
        Stage.Input();
        return Stage.Canvas(name).Backed()
            .Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load()).Node;
    }
}
