namespace Game;

/// <content>The texts that wait for their use.</content>
public partial class BattleTextPopManager
{
    private const int fontSize = QXConst.battlePopTextFontSize;
    private const int charSize = QXConst.battlePopTextCharSize;

    internal const int gridCount = 100 * 100;

    /// <summary>The cells of the field, made ahead where ships fight, and elsewhere when their first text appears.</summary>
    public static readonly PopTextGrid?[] popGrid = new PopTextGrid?[gridCount];

    /// <summary>By kind, for each side.</summary>
    private static readonly int[] precraeteCount = [20, 20, 20, 0, 0, 0, 10, 10, 10, 0, 0, 0, 0, 20, 20, 0, 0, 0, 0, 0];

    private static readonly Queue<BattleTextPop>[] _recycle = [.. Enumerable.Range(0, typeCount).Select(_ => new Queue<BattleTextPop>())];

    private static SceneObject? _numberType;

    /// <summary>Makes the first texts before a battle needs them, one kind in each frame.</summary>
    private static IEnumerator<Wait> Precreate()
    {
        PopTextGridUse.MakeCells(QXConst.battleFieldMaxHalfX, QXConst.battleFieldMaxHalfY);
        for (var kind = 0; kind < PLAYER_COLOR_SIZE; kind++)
        {
            for (var i = 0; i < precraeteCount[kind]; i++)
                for (var side = 0; side < PLAYER_COUNT_COUNT; side++) Park(Make(kind + side * PLAYER_COLOR_SIZE));
            yield return Wait.frame;
        }
    }

    private static BattleTextPop Make(int typeIndex)
    {
        var text = SceneObject.Instantiate(_numberType!, _manager!.sceneObject).Get<BattleTextPop>()!;
        text.typeIndex = typeIndex;
        text.textMesh.color = colorType[typeIndex];
        return text;
    }

    private static BattleTextPop _Get(int typeIndex)
    {
        if (!_recycle[typeIndex].TryDequeue(out var text)) return Make(typeIndex);
        text.sceneObject.SetActive(true);
        return text;
    }

    /// <summary>Takes a text back, which then no longer counts in its place.</summary>
    public static void Free(BattleTextPop text)
    {
        if (text.gridUse.isValid) text.gridUse.grid.Release(text.gridUse);
        Park(text);
    }

    private static void Park(BattleTextPop text)
    {
        text.sceneObject.SetActive(false);
        _recycle[text.typeIndex].Enqueue(text);
    }
}
