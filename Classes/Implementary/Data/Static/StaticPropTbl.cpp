#include "Implementary/Data/Static/StaticPropTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticPropTbl* StaticPropTbl::SharedStaticPropTbl() {
    static StaticPropTbl table;
    return &table;
}
