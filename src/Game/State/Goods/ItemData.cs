namespace Lamplight.Game.State;

/// <summary>
/// One kind of goods (ids 1000 to 1999, parts from 10001 on): a row of its table, and, copied, one on a production line,
/// in an order or among the clips of the research centre.
/// </summary>
public sealed partial class ItemData
{
    public int ID;
    public int canProduce = 1;
    public int building; // the kind of room whose lines make it
    public int defPrice;
    public int moneyId; // what traders of the wide world want for it
    public int defCycle; // seconds for one
    public int defClipNum; // pieces of a full blueprint
    public int baseMaxNum, stepMaxNum; // limit of the store and what a capacity level adds
    public int matA, matANum; // what one takes
    public int matB, matBNum;
    public int matC, matCNum;
    public int preItemA; // goods that must be unlocked first
    public int mulNum = 1; // pieces in one pickup or batch
    public float curCycle; // seconds of work on the present piece
    public float priceRate; // 0.2 is a fifth above the price
    public int curClipNum;
    public int activeLevel;
    public int type;
    public int conditionNum;
    public int marketPeriod = 1800;
    public Building? belong;
    public int level;
    public int step; // rarity
    public int mass = 1;
    public int steam; // above 0 it takes steam under high pressure
    public int powerPoint, foodPoint, drugPoint; // what using one gives
    public int wasteGas;
    public int activeExp;
    public int exp; // for the administrator, for each one made
    public int dealBaseNum, dealStepNum; // how many traders handle
    public bool isSuperCycle; // the super state makes it faster, not dearer

    public static readonly Dictionary<int, string> typeSriteName = new()
    {
        [-1] = "type_world", [0] = "type_food", [1] = "type_drug", [2] = "type_supply", [3] = "type_weapon",
        [4] = "type_bullet", [5] = "type_equip", [6] = "type_rock", [7] = "type_camp",
    };

    public ItemData() { }

    /// <summary>A copy for orders and lines; how many traders handle is asked of the table alone.</summary>
    public ItemData(ItemData source)
    {
        Records.Copy(source, this, except: [nameof(dealBaseNum), nameof(dealStepNum)]);
    }

    public ItemData Clone() => (ItemData)MemberwiseClone();
}
