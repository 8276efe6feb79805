/*
 * Keeps the weights of offers and artefact offers in separate types.
 */
namespace QModules.GameConfiguration.ConfigLoader;

public class OffersDistributionWeight : ABaseConfigClass
{
    public int weight;
}

public class ArtefactOffersDistributionWeight : ABaseConfigClass
{
    public int weight;
}
