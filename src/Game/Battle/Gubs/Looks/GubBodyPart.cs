using System.Collections.Concurrent;
using System.Text.Json;

namespace Mirelo;

/// <summary>One picture of a Gub's body and what it does there. All Gubs of a race share them.</summary>
public class GubBodyPart
{
    public enum PartRole
    {
        Body,
        Detail,
        Eye,
        Iris,
        Eyelid,
        Mouth,
        MouthOpen,
        Brows,

        /// <summary>Brows, mouth and a tear of a Gub that has lost.</summary>
        SadFace,

        /// <summary>Eyes closed with laughter.</summary>
        HappyEyes,
        Limb,
        Wing,
        Tail,
    }

    public enum PartTint
    {
        None,
        Body,
        Eye,
        Iris,
    }

    private const string File = "Rig";

    private static readonly JsonSerializerOptions s_options = new()
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
        Converters = { new System.Text.Json.Serialization.JsonStringEnumConverter() },
    };

    private static readonly ConcurrentDictionary<string, GubBodyPart[]> s_races = new();

    public string picture = "";
    public PartRole role;
    public PartTint tint;
    public int order;
    public float scale = 1;

    // The middle of the picture, seen from the middle of the body, and the point it turns around, as parts of its size.
    public float x;
    public float y;
    public float pivotX = 0.5f;
    public float pivotY = 0.5f;

    public Sprite Sprite { get; private set; } = null!;

    public Sprite Silhouette { get; private set; } = null!;

    /// <summary>Where it turns, in world units from the middle of the body.</summary>
    public Vector2 Pivot { get; private set; }

    /// <summary>The picture's place in the body when nothing moves.</summary>
    public Rect Area { get; private set; }

    /// <summary>-1 on the left side of the body, 1 on the right.</summary>
    public float Side => MathF.Sign(x);

    /// <summary>It may reach beyond the others; what lies within the body can't.</summary>
    public bool IsOutside => role is PartRole.Body or PartRole.Limb or PartRole.Wing or PartRole.Tail;

    /// <summary>From back to front.</summary>
    /// <param name="picturesPath">The race's folder of pictures.</param>
    public static GubBodyPart[] Load(string picturesPath) => s_races.GetOrAdd(picturesPath, Read);

    private static GubBodyPart[] Read(string picturesPath)
    {
        var text = Resources.LoadText($"{picturesPath}/{File}") ?? throw new FileNotFoundException($"There is no body in '{picturesPath}'");
        try
        {
            GubBodyPart[] parts = [.. JsonSerializer.Deserialize<Body>(text, s_options)!.parts.OrderBy(part => part.order)];
            foreach (var part in parts)
                part.Place(Resources.Require<Sprite>($"{picturesPath}/{part.picture}"));
            return parts;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"'{picturesPath}/{File}' can't be read: {error.Message}", error);
        }
    }

    private void Place(Sprite sprite)
    {
        (Sprite, Silhouette) = (sprite, SpriteLayers.Silhouette(sprite));
        var size = sprite.WorldSize * scale;
        Area = Rect.Around(new Vector2(x, y) / Sprite.UnitsPerWorldUnit, size);
        Pivot = Area.Min + new Vector2(pivotX, pivotY) * size;
    }

    private class Body
    {
        public GubBodyPart[] parts = [];
    }
}
