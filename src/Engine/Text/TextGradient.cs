using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Four corner colours, spread over each line of a text.</summary>
public readonly record struct TextGradient(SKColorF TopLeft, SKColorF TopRight, SKColorF BottomLeft, SKColorF BottomRight)
{
    private const string Blend = """
        uniform float4 box;
        uniform float4 topLeft; uniform float4 topRight; uniform float4 bottomLeft; uniform float4 bottomRight;
        half4 main(float2 at) {
            float2 t = clamp((at - box.xy) / box.zw, 0, 1);
            float4 c = mix(mix(topLeft, topRight, t.x), mix(bottomLeft, bottomRight, t.x), t.y);
            return half4(half3(c.rgb * c.a), half(c.a));
        }
        """;

    private static readonly SKRuntimeEffect Effect = SKRuntimeEffect.CreateShader(Blend, out _);

    public TextGradient(SKColorF top, SKColorF bottom) : this(top, top, bottom, bottom) { }

    internal SKShader Over(SKRect box, SKColorF tint)
    {
        var uniforms = new SKRuntimeEffectUniforms(Effect)
        {
            ["box"] = new[] { box.Left, box.Top, Math.Max(box.Width, 1), Math.Max(box.Height, 1) },
            ["topLeft"] = Times(TopLeft, tint),
            ["topRight"] = Times(TopRight, tint),
            ["bottomLeft"] = Times(BottomLeft, tint),
            ["bottomRight"] = Times(BottomRight, tint),
        };
        return Effect.ToShader(uniforms);
    }

    private static float[] Times(SKColorF color, SKColorF tint) =>
        [color.Red * tint.Red, color.Green * tint.Green, color.Blue * tint.Blue, color.Alpha];
}
