namespace Game;

/// <summary>Hears that a base skill was cast.</summary>
public delegate void QXBaseSkillCastNotifyDelegate(BaseSkill skill);

/// <summary>The skill of a lane battle's base; the player or the computer opponent aims and casts it.</summary>
public abstract class BaseSkill : Skill
{
    /// <summary>How the cast is aimed.</summary>
    public enum CastType { Channel, Position, Click }

    /// <summary>Told of every cast that succeeded.</summary>
    public event QXBaseSkillCastNotifyDelegate? onCastNotify;

    /// <summary>What a cast costs; the caller pays it.</summary>
    [Param("skillPoint")] public int skillPoint;

    [Param("castType")] public CastType castType;

    /// <summary>Where the next cast goes.</summary>
    public int castChannel;

    public Vector3 castPosition;

    /// <summary>0 for the side of the player, 1 for that of the opponent.</summary>
    public int playerId;

    protected BaseSkill(CastType castType) => this.castType = castType;

    public bool isPlayer0 => playerId == 0;

    /// <summary>The way to the enemy.</summary>
    protected Vector3 forward => isPlayer0 ? Vector3.up : -Vector3.up;

    /// <summary>The standard lane battle; none elsewhere.</summary>
    protected static QX2BattleMain? main => Common.isInBattle ? QX2BattleMain.instance : null;

    /// <summary>The player's side in a standard lane battle; none elsewhere.</summary>
    protected QX2PlayerBuilding? building => isPlayer0 ? main.Living()?.player0Building : main.Living()?.enemy1Building;

    protected override void OnNew()
    {
        mode = SkillMode.TriggerCast;
        autoCast = false;
        castRadius = attr.info.GetFloat("castRadius", 0);
    }

    /// <summary>Lets the skill strengthen the units that it will make.</summary>
    public virtual void ApplySkillAttrToUnitAttr() { }

    public override bool Cast()
    {
        if (!base.Cast()) return false;
        QXAudioPlayer.PlayOneShot(QXAudio.SkillCast, 1);
        var notice = isPlayer0 ? "MyCastSkillBase" : "EnemyCastSkillBase";
        KestMsgScrollManager.ShowMsg(KestLocalization.FormatScene(notice, KestLocalization.GetCore("Skill", name)));
        onCastNotify?.Invoke(this);
        return true;
    }

    /// <summary>The y of a line so far behind the own base.</summary>
    protected float BehindBase(float distance) => -forward.y * (QXConst.battleQXBasePosY + distance);

    protected static float LaneX(int lane) => QXConst.battleQXmoveChannelPosX[lane];

    /// <summary>Lets the units of a name that this side makes grow with the characteristics of the skill.</summary>
    protected void Strengthen(string unitName, ReadOnlySpan<CharType> gains)
    {
        var chars = QXBattle.players![playerId].globalChars.GetOrCreateUnitNameChars(unitName);
        var provider = DriverCharProvider.inst;
        var remark = DriverCharProvider.Remark();
        chars.Clear();
        foreach (var type in gains)
            chars.Add(new Characteristic(provider, type, skillInfo.attrAddPercentChar, CharScope.Global, remark, -1, ""));
    }
}
