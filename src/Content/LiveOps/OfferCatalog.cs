/*
 * Holds the offers as plain data, built once for the whole run. Three helpers keep the entries
 * short: Things makes the rewards, After the trigger and In the seven translations. Nothing here
 * decides when an offer appears; an entry gives its trigger, its limits and in some cases
 * conditions, and leaves the choice to the reader of All. Background and layout are ids that the
 * settings in OfferLooks have to know. Entries of one type compete for a single place, so a new
 * one has to be weighed against the priorities and triggers of its own type.
 */
namespace Mirelo.Content;

/// <summary>
/// The offers for a player's first month and after. Each is for a moment: a beginning, a hard day, a good day, a new island. They are
/// made from the best priority down, three at a time and one of each type, so their words have to be true some matches later too.
/// What they hold is worth the given times its price in the shop.
/// </summary>
internal static class OfferCatalog
{
    /// <summary>
    /// Durations are whole seconds, so the shortest offer, contest_tokens with 12 * Hour, lasts
    /// 43200.
    /// </summary>
    private const int Hour = 3600;
    /// <summary>
    /// This makes 86400 seconds. The longest offers, with 3 * Day, last 259200.
    /// </summary>
    private const int Day = 24 * Hour;

    /// <summary>
    /// The array is not sorted: comfort, at 60, stands before victory_lap, at 65, and first_magic,
    /// at 55, comes after far_traveller, at 45. The choice therefore has to go by priority, and no
    /// two entries share one, so there are no ties to settle. The gub offers have 90, 80 and 70
    /// with triggers at 12, 60 and 150 matches, so the common friend comes before the legend. The
    /// readonly guards the reference alone: readers share the entries and their lists, and a change
    /// made by one is seen by the others.
    /// </summary>
    public static readonly OnlineOffer[] All =
    [
        new()
        {
            // The fields hang together, here and in the entries below. A change to content or
            // product_id means working out value_label again. Words name numbers too: "Five in a
            // row!" goes with a trigger of 5 and "Three chests" with an amount of 3, in seven
            // languages. The layout "single" belongs to offers with one thing, as in comfort and
            // coin_rain. Capitals in the id of a condition name the fields to fill:
            // has_GUB_gub_at_level_le_NUM needs GUB and NUM. French texts put a no-break space
            // before an exclamation mark, so that it can't wrap onto a line of its own.
            id = "welcome", offer_type = "start", priority = 100, product_id = "offer_1_99", value_label = 3, background = "sunny", layout = "default",
            title = In("A flying start", "Empieza a lo grande", "Partenza a razzo", "Un départ en fanfare", "Ein Traumstart", "Отличное начало", "Largada de campeão"),
            body = In("Everything a young crowd of Gubs needs!", "¡Todo lo que necesita una pandilla de Gubs!", "Tutto ciò che serve a una giovane banda di Gub!",
                "Tout ce qu'il faut à une jeune bande de Gubs\u00A0!", "Alles, was eine junge Gub-Bande braucht!", "Всё, что нужно молодой компании габов!", "Tudo de que uma jovem turma de Gubs precisa!"),
            content = Things(("gems", 200), ("coins", 3000), ("gacha_rare", 1)),
            first_time_triggers = After("played_NUM_matches", 5), offer_duration_seconds = 3 * Day, max_offer_shown = 2,
        },
        new()
        {
            id = "first_friend", offer_type = "gub", priority = 90, product_id = "offer_4_99", value_label = 2, background = "ocean", layout = "default",
            title = In("A new friend", "Un nuevo amigo", "Un nuovo amico", "Un nouvel ami", "Ein neuer Freund", "Новый друг", "Um novo amigo"),
            body = In("It can't wait to play with you.", "Está deseando jugar contigo.", "Non vede l'ora di giocare con te.", "Il a hâte de jouer avec toi.",
                "Er kann es kaum erwarten, mit dir zu spielen.", "Он уже ждёт не дождётся игры с тобой.", "Ele mal pode esperar para jogar com você."),
            content = Things(("gub_spec_rare", 1), ("shards_offered_gub", 30), ("coins", 5000)),
            first_time_triggers = After("played_NUM_matches", 12), offer_duration_seconds = 2 * Day, max_offer_shown = 3,
        },
        new()
        {
            id = "epic_friend", offer_type = "gub", priority = 80, product_id = "offer_9_99", value_label = 2, background = "magic", layout = "default",
            title = In("An epic friend", "Un amigo épico", "Un amico epico", "Un ami épique", "Ein epischer Freund", "Эпический друг", "Um amigo épico"),
            body = In("Rare is the day one meets such a Gub.", "No todos los días se conoce a un Gub así.", "Un Gub così non s'incontra tutti i giorni.", "On ne croise pas un tel Gub tous les jours.",
                "So einem Gub begegnet man nicht alle Tage.", "Такого габа встретишь не каждый день.", "Não é todo dia que se encontra um Gub assim."),
            content = Things(("gub_spec_epic", 1), ("shards_offered_gub", 50), ("coins", 10000), ("gacha_rare", 1)),
            first_time_triggers = After("played_NUM_matches", 60), offer_duration_seconds = 2 * Day, max_offer_shown = 4,
        },
        new()
        {
            id = "legendary_friend", offer_type = "gub", priority = 70, product_id = "offer_19_99", value_label = 2, background = "party", layout = "default",
            title = In("A living legend", "Una leyenda viva", "Una leggenda vivente", "Une légende vivante", "Eine lebende Legende", "Живая легенда", "Uma lenda viva"),
            body = In("Songs are sung of this one.", "De este se cantan canciones.", "Di lui si cantano canzoni.", "On chante des chansons sur lui.", "Von ihm erzählen die Lieder.", "О нём слагают песни.", "Cantam canções sobre ele."),
            content = Things(("gub_spec_legendary", 1), ("shards_offered_gub", 80), ("coins", 25000), ("gacha_premium", 1)),
            first_time_triggers = After("played_NUM_matches", 150), offer_duration_seconds = 3 * Day, max_offer_shown = -1,
        },
        new()
        {
            id = "comfort", offer_type = "mood", priority = 60, product_id = "offer_1_99", value_label = 4, background = "ocean", layout = "single",
            title = In("After the rain", "Después de la lluvia", "Dopo la pioggia", "Après la pluie", "Nach dem Regen", "После дождя", "Depois da chuva"),
            body = In("A chest for better days.", "Un cofre para días mejores.", "Un forziere per giorni migliori.", "Un coffre pour des jours meilleurs.", "Eine Truhe für bessere Tage.", "Сундук к лучшим дням.", "Um baú para dias melhores."),
            content = Things(("gacha_premium", 1)),
            first_time_triggers = After("lost_streak_NUM_matches", 3), offer_duration_seconds = Day, max_offer_shown = -1, max_offer_purchase = -1,
        },
        new()
        {
            id = "victory_lap", offer_type = "mood", priority = 65, product_id = "offer_4_99", value_label = 2, background = "party", layout = "default",
            title = In("Five in a row!", "¡Cinco seguidas!", "Cinque di fila!", "Cinq d'affilée\u00A0!", "Fünf in Folge!", "Пять подряд!", "Cinco seguidas!"),
            body = In("Such a streak calls for a feast.", "Una racha así merece una fiesta.", "Una serie così merita una festa.", "Une telle série, ça se fête.", "So eine Serie muss man feiern.", "Такую серию надо отпраздновать.", "Uma sequência dessas merece festa."),
            content = Things(("gems", 500), ("gacha_championship", 1)),
            first_time_triggers = After("won_streak_NUM_matches", 5), offer_duration_seconds = Day, max_offer_shown = -1, max_offer_purchase = -1,
        },
        new()
        {
            id = "explorer", offer_type = "journey", priority = 50, product_id = "offer_9_99", value_label = 3, background = "sunny", layout = "default",
            title = In("Provisions for the journey", "Provisiones para el viaje", "Provviste per il viaggio", "Provisions de voyage", "Proviant für die Reise", "Припасы в дорогу", "Provisões para a viagem"),
            body = In("New islands, hungry Gubs.", "Islas nuevas, Gubs con hambre.", "Isole nuove, Gub affamati.", "Nouvelles îles, Gubs affamés.", "Neue Inseln, hungrige Gubs.", "Новые острова, голодные габы.", "Ilhas novas, Gubs com fome."),
            content = Things(("gems", 1200), ("coins", 18000), ("gacha_premium", 2)),
            first_time_triggers = After("unlocked_NUM_island", 3), offer_duration_seconds = 2 * Day, max_offer_shown = 3,
        },
        new()
        {
            id = "far_traveller", offer_type = "journey", priority = 45, product_id = "offer_19_99", value_label = 3, background = "ocean", layout = "default",
            title = In("The great expedition", "La gran expedición", "La grande spedizione", "La grande expédition", "Die große Expedition", "Большая экспедиция", "A grande expedição"),
            body = In("For those who want to see the last island.", "Para quien quiere ver la última isla.", "Per chi vuole vedere l'ultima isola.", "Pour qui veut voir la dernière île.", "Für alle, die auch die letzte Insel sehen wollen.", "Для тех, кто хочет увидеть последний остров.", "Para quem quer ver a última ilha."),
            content = Things(("gems", 4000), ("coins", 45000), ("gacha_premium", 2)),
            // Flame is won on the last island.
            conditions = [new OnlineOfferCondition { id = "maxUsdSpent_he_NUM", NUM = 499 }, new OnlineOfferCondition { id = "not_own_GUB_gub", GUB = "gub_flame" }],
            first_time_triggers = After("unlocked_NUM_island", 6), offer_duration_seconds = 3 * Day, max_offer_shown = -1,
        },
        new()
        {
            id = "first_magic", offer_type = "artefact", priority = 55, product_id = "offer_4_99", value_label = 2, background = "magic", layout = "default",
            title = In("A pinch of magic", "Una pizca de magia", "Un pizzico di magia", "Une pincée de magie", "Eine Prise Magie", "Щепотка магии", "Uma pitada de magia"),
            body = In("An artefact that your bag still lacks.", "Un artefacto que aún falta en tu bolsa.", "Un artefatto che manca ancora nella tua borsa.", "Un artefact qui manque encore à ton sac.", "Ein Artefakt, das in deiner Tasche noch fehlt.", "Артефакт, которого ещё нет в твоей сумке.", "Um artefato que ainda falta na sua bolsa."),
            content = Things(("spec_artefact_rare", 1), ("magic_dust", 400), ("gacha_ArtefactsSmall", 2)),
            first_time_triggers = After("played_NUM_matches", 30), offer_duration_seconds = 2 * Day, max_offer_shown = 3,
        },
        new()
        {
            id = "contest_tokens", offer_type = "contest", priority = 40, product_id = "offer_1_99", value_label = 2, background = "sunny", layout = "default",
            title = In("One more round!", "¡Una ronda más!", "Ancora un giro!", "Encore une manche\u00A0!", "Noch eine Runde!", "Ещё раунд!", "Mais uma rodada!"),
            body = In("Tokens for the way to the top.", "Fichas para el camino a la cima.", "Gettoni per la scalata alla vetta.", "Des jetons pour monter jusqu'au sommet.", "Tickets für den Weg nach oben.", "Билеты для пути к вершине.", "Fichas para o caminho até o topo."),
            content = Things(("leaderboard_tokens", 15), ("gems", 150), ("coins", 4000)),
            conditions = [new OnlineOfferCondition { id = "leaderboards_active_STR", STR = "leaderboard_all" }],
            first_time_triggers = After("won_streak_NUM_matches", 3), offer_duration_seconds = 12 * Hour, max_offer_shown = -1, max_offer_purchase = -1,
        },
        new()
        {
            id = "three_chests", offer_type = "chests", priority = 20, product_id = "offer_9_99", value_label = 2, background = "party", layout = "default",
            title = In("Three wishes", "Tres deseos", "Tre desideri", "Trois vœux", "Drei Wünsche", "Три желания", "Três desejos"),
            body = In("Three chests, three surprises.", "Tres cofres, tres sorpresas.", "Tre forzieri, tre sorprese.", "Trois coffres, trois surprises.", "Drei Truhen, drei Überraschungen.", "Три сундука, три сюрприза.", "Três baús, três surpresas."),
            content = Things(("gacha_premium", 3)),
            first_time_triggers = After("played_NUM_matches", 40), offer_duration_seconds = 2 * Day, max_offer_shown = -1, max_offer_purchase = -1,
        },
        new()
        {
            id = "coin_rain", offer_type = "coins", priority = 10, product_id = "offer_4_99", value_label = 2, background = "sunny", layout = "single",
            title = In("It's raining coins", "Llueven monedas", "Piovono monete", "Il pleut des pièces", "Es regnet Münzen", "Дождь из монет", "Chuva de moedas"),
            body = In("Train them all!", "¡Entrénalos a todos!", "Allenali tutti!", "Entraîne-les tous\u00A0!", "Trainiere sie alle!", "Тренируй всех!", "Treine todos!"),
            content = Things(("coins", 30000)),
            // Coins buy nothing but training, and Flame comes last.
            conditions = [new OnlineOfferCondition { id = "has_GUB_gub_at_level_le_NUM", GUB = "gub_flame", NUM = 8 }],
            first_time_triggers = After("played_NUM_matches", 25), offer_duration_seconds = Day, max_offer_shown = -1, max_offer_purchase = -1,
        },
    ];

    /// <summary>
    /// Makes a new list in the order written and does not merge an id that occurs twice. For the
    /// looks the number of things counts, not their amounts: three_chests is one thing with an
    /// amount of 3, while epic_friend and legendary_friend hold four things, the number given as
    /// hideSmallDescriptionOnRewardCount in the default layout. Four still fit one row of the
    /// popup's grid, which has five columns, but the shop's card has three, so there the fourth
    /// starts a second row.
    /// </summary>
    private static List<OnlineReward> Things(params (string Id, int Amount)[] things) => [.. things.Select(thing => new OnlineReward { id = thing.Id, amount = thing.Amount })];

    /// <summary>
    /// Wraps one trigger in the list that first_time_triggers takes, so
    /// After("won_streak_NUM_matches", 5) asks for a streak of five. Nothing but NUM is filled in,
    /// so the id has to be one that takes a number; a trigger with another kind of value, or an
    /// offer with two triggers, needs a list written out by hand.
    /// </summary>
    private static List<OnlineOfferTrigger> After(string id, int number) => [new OnlineOfferTrigger { id = id, NUM = number }];

    /// <summary>
    /// The languages go by position. As all seven are strings, the compiler notices one that is
    /// missing but not two that are swapped, so keep to the order English, Spanish, Italian,
    /// French, German, Russian, Portuguese. A further language needs a parameter here and a new
    /// text in each call, which makes two for an offer: its title and its body.
    /// </summary>
    private static OnlineLocalizedString In(string english, string spanish, string italian, string french, string german, string russian, string portuguese) =>
        new() { EN = english, ES = spanish, IT = italian, FR = french, DE = german, RU = russian, PT = portuguese };
}
