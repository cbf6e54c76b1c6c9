namespace Game;

/// <summary>Something that changes hands, as screens show it; rewards and costs are both such.</summary>
public interface IGoods
{
    RewardClazz clazz { get; }

    /// <summary>Which one of its kind it is: a currency, an item, a unit, a part.</summary>
    string name { get; }

    int amount { get; }
    int quality { get; }

    /// <summary>How much of it the player has; 0 while nobody is signed in.</summary>
    int balance { get; }

    Sprite? image { get; }

    /// <summary>The pictures of its cell in a grid.</summary>
    Sprite? glow { get; }

    Sprite? frame { get; }
    Sprite? gridBottom { get; }
    Color qualityColor { get; }
    Color qualityIconColor { get; }

    /// <summary>What it is called, without an amount.</summary>
    string nameText { get; }

    /// <summary>The amount and the name.</summary>
    string desc { get; }

    /// <summary>The amount behind the small picture.</summary>
    string descInlineIcon { get; }

    /// <summary>What fits under its picture.</summary>
    string shortDesc { get; }

    /// <summary>The amount and the name, and what the thing is good for.</summary>
    string longDesc { get; }

    string amountStr { get; }
    string balanceStr { get; }
    string balanceTextStr { get; }

    /// <summary>Forgets the part that was made or picked for it.</summary>
    void Reset();
}
