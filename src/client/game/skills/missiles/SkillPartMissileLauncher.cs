namespace Game;

/// <summary>Tubes around its unit, each of which fires a series of missiles.</summary>
public sealed class SkillPartMissileLauncher() : ShootingSkill("Missile")
{
    [Param("firePointCount")] public int firePointCount = 1;

    /// <summary>Degrees over which the tubes are spread.</summary>
    [Param("fireRange")] public float fireRange = 120;

    /// <summary>Missiles fly ahead, wherever their tube is.</summary>
    [Param("fireDirForward")] public bool fireDirForward = true;

    /// <summary>Missiles of each tube, and the degrees between them.</summary>
    [Attr("attackCount", keep = true)] public int attackCount = 10;

    [Param("attackAngleDelta")] public float attackAngleDelta;

    /// <summary>Rockets leave at even intervals; off: at random.</summary>
    [Param("sequence")] public bool sequence = true;

    [Param("shootDuration")] public float shootDuration = 1;

    protected override void OnNew()
    {
        base.OnNew();
        firePointCount = Math.Max(firePointCount, 1);
        attackCount = Math.Max(attackCount, 1);
    }

    protected override void OnStartCast()
    {
        for (var tube = 0; tube < firePointCount; tube++)
            for (var i = 0; i < attackCount; i++)
            {
                var direction = Turned(unit!.up, AngleOf(tube, i));
                var delay = sequence ? shootDuration / Math.Max(attackCount - 1, 1) * i : EngineRandom.Range(0, shootDuration);
                After(delay, (skill: this, direction), static shot => shot.skill.Launch(shot.direction));
            }
    }

    /// <summary>Neighbouring tubes fan out in opposite senses.</summary>
    private float AngleOf(int tube, int missile)
    {
        var ofTube = firePointCount > 1 ? fireRange / (firePointCount - 1) * tube - fireRange / 2 : 0;
        var ofMissile = Math.Max(attackAngleDelta, 0) * (missile - attackCount / 2);
        return tube % 2 == 0 ? ofTube + ofMissile : ofTube - ofMissile;
    }

    private void Launch(Vector3 direction)
    {
        if (!unit!.isAlive) return;
        PlayFireSound();
        var tube = unit.sceneObject.position + direction * unit.boundRadius;
        Fire(fireDirForward ? unit.up : direction, tube, Scattered(turnSpread: 0.1f));
    }
}
