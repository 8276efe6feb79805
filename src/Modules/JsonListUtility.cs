namespace QModules;

/// <summary>A list as an object with one member, "list".</summary>
internal static class JsonListUtility
{
    public static string ToJson<T>(List<T> list) => PlainJson.Write(new Wrapper<T> { list = list });

    public static List<T> FromJson<T>(string text) => PlainJson.Read<Wrapper<T>>(text).list;

    public class Wrapper<T>
    {
        public List<T> list = [];
    }
}
