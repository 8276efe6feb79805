namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>A variant of the configuration and how likely a device gets it.</summary>
public class BaseVariant
{
    public string variant = "";
    public float weight;
}

/// <summary>The built-in list of variants.</summary>
public class BaseVariantData
{
    public BaseVariant[] Variants = [];
}

public abstract class AVariantsData
{
    public BaseVariant[] Variants = [];
}

public class Variants : ABaseConfigClass
{
    public string variant = "";
    public float weight;
}
