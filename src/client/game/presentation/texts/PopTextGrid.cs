namespace Game;

/// <summary>Counts the texts over one cell of the field, so that the numbers there don't pile up.</summary>
public sealed class PopTextGrid
{
    /// <summary>Seconds after which the largest number so far counts for half.</summary>
    private const float halfLife = 3;

    /// <summary>By type of text.</summary>
    public readonly Count[] counts = new Count[BattleTextPopManager.typeCount];

    private int counter;

    /// <summary>What is shown of one type, and the largest number that was.</summary>
    public struct Count
    {
        public int sumNumber, maxNumber, hisMaxNumber, countNumber, countString;
        public float hisMaxNumberTime;
    }

    /// <summary>Counts up for successive texts of the cell, from 0 to below a limit and over again.</summary>
    public int GetCounter(int mod)
    {
        var now = counter;
        counter = (now + 1) % mod;
        return now;
    }

    /// <summary>Counts a number that may be shown: one of the first, or one that stands out among the others.</summary>
    public bool AdmitNumber(int typeIndex, int number)
    {
        ref var count = ref counts[typeIndex];
        if (count.countNumber >= ConfigSystem._.BattleTextPopGridP1 && !StandsOut(ref count, number)) return false;
        count.countNumber++;
        count.sumNumber += number;
        count.maxNumber = Math.Max(count.maxNumber, number);
        if (count.hisMaxNumber < number)
        {
            count.hisMaxNumber = number;
            count.hisMaxNumberTime = Time.now;
        }
        return true;
    }

    private static bool StandsOut(ref Count count, int number)
    {
        var halvings = Math.Max(0, (int)((Time.now - count.hisMaxNumberTime) / halfLife));
        count.hisMaxNumber >>= Math.Min(halvings, 31);
        count.hisMaxNumberTime += halvings * halfLife;
        if (number > count.hisMaxNumber) return true;
        var config = ConfigSystem._;
        if (count.countNumber >= config.BattleTextPopGridP4) return false;
        var average = count.sumNumber / Math.Max(1, count.countNumber);
        return number > config.BattleTextPopGridP2 * count.maxNumber || number > config.BattleTextPopGridP3 * average;
    }

    /// <summary>Forgets a text that has gone; the largest one leaves the average of the others behind.</summary>
    public void Release(in PopTextGridUse use)
    {
        ref var count = ref counts[use.typeIndex];
        if (!use.isNumber)
        {
            count.countString--;
            return;
        }
        count.countNumber--;
        if (use.number <= 0) return;
        count.sumNumber -= use.number;
        if (use.number >= count.maxNumber) count.maxNumber = count.countNumber > 0 ? count.sumNumber / count.countNumber : 0;
    }
}
