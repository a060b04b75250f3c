/*
 * Spreads four corner colours over a box with a small shader. Over looks the shader up by
 * gradient, box and tint, and Shade builds it when the cache has none, so a change in any of the
 * three asks for another one. The compiled effect is shared by all of them.
 */
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Four corner colours, spread over each line of a text.</summary>
public readonly record struct TextGradient(Color TopLeft, Color TopRight, Color BottomLeft, Color BottomRight)
{
    /// <summary>
    /// Colours are mixed first and multiplied by their alpha last, because Skia expects
    /// premultiplied output.
    /// </summary>
    const string Blend = """
        uniform float4 box;
        uniform float4 topLeft; uniform float4 topRight; uniform float4 bottomLeft; uniform float4 bottomRight;
        half4 main(float2 at) {
            float2 t = clamp((at - box.xy) / box.zw, 0, 1);
            float4 c = mix(mix(topLeft, topRight, t.x), mix(bottomLeft, bottomRight, t.x), t.y);
            return half4(half3(c.rgb * c.a), half(c.a));
        }
        """;

    static readonly SKRuntimeEffect Effect = SKRuntimeEffect.CreateShader(Blend, out _);

    static readonly BoundedCache<(TextGradient, SKRect, Color), SKShader> Shaders = new(256, Shade);

    public TextGradient(Color top, Color bottom) : this(top, top, bottom, bottom) { }

    /// <summary>The gradient over one line, multiplied by a colour.</summary>
    internal SKShader Over(SKRect line, Color tint) => Shaders[(this, line, tint)];

    static SKShader Shade((TextGradient Colors, SKRect Line, Color Tint) key)
    {
        var (colors, line, tint) = key;
        // The shader divides by the box's width and height, so neither goes in smaller than 1.
        return Effect.ToShader(new SKRuntimeEffectUniforms(Effect)
        {
            ["box"] = new[] { line.Left, line.Top, Math.Max(line.Width, 1), Math.Max(line.Height, 1) },
            ["topLeft"] = Times(colors.TopLeft, tint),
            ["topRight"] = Times(colors.TopRight, tint),
            ["bottomLeft"] = Times(colors.BottomLeft, tint),
            ["bottomRight"] = Times(colors.BottomRight, tint),
        });
    }

    /// <summary>
    /// The tint's alpha is left out, since the paint that carries the shader applies it.
    /// </summary>
    static float[] Times(Color color, Color tint) =>
        [color.R * tint.R, color.G * tint.G, color.B * tint.B, color.A];
}
